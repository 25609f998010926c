import { fixNumbers } from '@/foundation/constants';
import { type LanguageCode } from '@/foundation/strings';
import { type Country, countryOfNumber } from '@/sign-in';
import { KSA_CODE } from '../gift/receiver';

export type PickedNumber = {
  /** Digits without calling code. Empty where the service accepts no numbers of that country. */
  mobileNumber: string;
  /** The number's own country. Absent when it was saved without one: then the chosen country stays. */
  country?: Country;
};

/** Written without a plus sign; no other country's numbers look like it. */
const saudiMobile = new RegExp(`^${KSA_CODE}5\\d{8}$`);

/** A saved number as digits, and whether they begin with a calling code. */
export function normalizeNumber(number: string) {
  // Some people note the zero that only calls from within the country need.
  const digits = fixNumbers(number.replace(/\(0\)/, ''));
  if (/^\D*\+/.test(number)) return { digits: digits.replace(/^00/, ''), hasCode: true };
  if (digits.startsWith('00')) return { digits: digits.slice(2), hasCode: true };
  return { digits, hasCode: saudiMobile.test(digits) };
}

/** A number belongs to the country of its calling code, whichever was chosen: money would go to a stranger. */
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
  // Several countries share a code.
  return code === chosen.callingCode[0] ? { mobileNumber } : { mobileNumber, country };
}
