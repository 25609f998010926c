type Amount = number | string;

const tens = (count: number) => BigInt(`1${'0'.repeat(count)}`);

/** The decimal number as it is written, without the error that binary fractions would bring. */
function exact(amount: Amount) {
  const [, sign, whole = '', fraction = '', exponent = '0'] =
    /^\s*([+-]?)(\d*)\.?(\d*)(?:e([+-]?\d+))?\s*$/i.exec(String(amount)) ?? [];
  if (!whole && !fraction) return undefined;
  const places = fraction.length - Number(exponent);
  const digits = BigInt(`${sign}${whole}${fraction}`) * tens(Math.max(0, -places));
  return { digits, unit: tens(Math.max(0, places)) };
}

/** Hundredths, an exact half rounded away from zero. */
function roundedHundredths(numerator: bigint, denominator: bigint) {
  const isNegative = numerator < 0n !== denominator < 0n;
  const [top, bottom] = [numerator, denominator].map((value) => (value < 0n ? -value : value)) as [
    bigint,
    bigint,
  ];
  const hundredths = Number((200n * top + bottom) / (2n * bottom));
  return isNegative && hundredths ? -hundredths : hundredths;
}

/**
 * `amount` × `part` ÷ `whole`, computed in decimals and rounded half up to two of them: a discounted price, a
 * patient's share, half of an hourly price. NaN when one of the three is no number.
 */
export function portionOf(amount: Amount, part: Amount, whole: Amount = 100) {
  const [a, p, w] = [exact(amount), exact(part), exact(whole)];
  if (!a || !p || !w?.digits) return NaN;
  return roundedHundredths(a.digits * p.digits * w.unit, a.unit * p.unit * w.digits) / 100;
}

/** The sum without the error that adding binary fractions would bring. */
export const sumOf = (...amounts: Amount[]) =>
  amounts.reduce<number>((total, amount) => Math.round(total * 100 + portionOf(amount, 1, 1) * 100) / 100, 0);

/** Two decimals, and none when they are zeros: 12.50, 12. Nothing for what is no number. */
export function amountText(amount: Amount) {
  const rounded = portionOf(amount, 1, 1);
  return Number.isNaN(rounded) ? '' : rounded.toFixed(2).replace(/\.00$/, '');
}
