import { fixNumbers } from '@/foundation/constants';
import { KSA_CODE } from '@/foundation/here';
import { type LanguageCode } from '@/foundation/strings';
import { type Country, countryOfNumber } from '@/sign-in';

export type PickedNumber = {
  /** The digits without the calling code. Empty if the service accepts no numbers of that country. */
  mobileNumber: string;
  /** The number's own country. Missing if it was saved without one, and then the chosen country stays. */
  country?: Country;
};

/** A Saudi number without the plus sign. No other country's numbers look like this. */
const saudiMobile = new RegExp(`^${KSA_CODE}5\\d{8}$`);

/** A saved number as digits, and whether they begin with a calling code. */
export function normalizeNumber(number: string) {
  // Some people write down a zero that is only needed within the country.
  const digits = fixNumbers(number.replace(/\(0\)/, ''));
  if (/^\D*\+/.test(number)) return { digits: digits.replace(/^00/, ''), hasCode: true };
  if (digits.startsWith('00')) return { digits: digits.slice(2), hasCode: true };
  return { digits, hasCode: saudiMobile.test(digits) };
}

/** A number belongs to the country of its calling code, whatever was chosen: the money would go astray. */
export async function readPicked(
  number: string,
  chosen: Country,
  allowedCodes: string[],
  language: LanguageCode,
): Promise<PickedNumber> {
  const { digits, hasCode } = normalizeNumber(number);
  if (!hasCode) return { mobileNumber: digits };
  const country = await countryOfNumber(digits, allowedCodes, language);
  const [code] = country?.callingCode ?? [];
  if (!code) return { mobileNumber: '' };
  const mobileNumber = digits.slice(code.length);
  // Several countries share a code, so the chosen one may be right.
  return code === chosen.callingCode[0] ? { mobileNumber } : { mobileNumber, country };
}
