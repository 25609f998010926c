/** A part of an amount of money, rounded half up to its hundredths. Whole numbers keep it exact. */
export const portion = (amount: number, share: number, whole: number) =>
  Math.floor((Math.round(amount * 100) * share * 2 + whole) / (whole * 2)) / 100;

export const rounded = (amount: number) => Math.round(amount * 100) / 100;

export const VAT = 15;

type Priced = {
  /** Riyals for 60 minutes. */
  hourly: number;
  minutes: number;
  count?: number;
  /** The discount in percent. */
  percent?: number;
  /** The discount in riyals, from codes and cashback. */
  less?: number;
  /** Cashback on which no tax is due, if the wallet pays. */
  untaxed?: number;
  vat?: number;
};

/** What sessions cost at checkout. The discount is taken from the unrounded price of a session. */
export function priceOf({ hourly, minutes, count = 1, percent = 0, ...more }: Priced) {
  const cost = rounded(portion(hourly, minutes, 60) * count);
  return totalOf({ cost, discount: portion(hourly, minutes * count * percent, 6000), ...more });
}

type Due = { cost: number; discount?: number; less?: number; untaxed?: number; vat?: number };

export function totalOf({ cost, discount = 0, less = 0, untaxed = 0, vat = VAT }: Due) {
  const off = Math.min(cost, rounded(discount + less));
  const tax = portion(Math.max(0, rounded(cost - off - untaxed)), vat, 100);
  return { cost, discount: off, vat: tax, total: rounded(cost - off + tax) };
}
