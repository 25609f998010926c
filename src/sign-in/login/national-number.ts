import isMobilePhone, { locales } from 'validator/lib/isMobilePhone';
import { fixNumbers } from '@/foundation/constants';
import { type Country } from '@/sign-in/countries/country';

/** Where people write the number with a zero that the server doesn't know. */
const DROPS_ZERO = new Set(['AE', 'SA']);

/** Numbers of these countries go to the server as they are. */
const UNCHECKED = new Set(['MR', 'DJ', 'SD', 'SO', 'YE', 'PS', 'BH', 'OM', 'QA']);

/** The validator refuses numbers that these countries give out today. */
const OUTDATED = new Set('AF AZ BF BG BJ EH GG GT JM LS LU MM MT NA TJ'.split(' '));

/** Calling codes behind which mobile numbers keep their first zero. */
const DIALLED_WITH_ZERO = new Set(['225', '226', '229', '242']);

const withoutZeros = (digits: string) => digits.replace(/^0+/, '');

/** What was typed or pasted as digits. A phone that fills in the whole number also writes the calling code. */
export function readPhoneField(text: string, callingCode: string): string {
  const digits = fixNumbers(text);
  // Copied numbers often begin with a mark of their direction.
  const prefix = /^\D*\+/.test(text) ? callingCode : `00${callingCode}`;
  return digits.startsWith(prefix) ? digits.slice(prefix.length) : digits;
}

/** The national number as the server knows it. Some people type the calling code too, though it stands above. */
export function nationalNumber(digits: string, country: Country): string {
  const national = DROPS_ZERO.has(country.cca2) ? withoutZeros(digits) : digits;
  const code = country.callingCode[0] ?? '';
  if (!national.startsWith(code) || isPossibleNumber(national, country)) return national;
  const rest = national.slice(code.length);
  return isPossibleNumber(rest, country) ? rest : national;
}

/** A national number as one would dial it from anywhere, on one line and with the plus sign before it in Arabic too. */
export function internationalNumber(national: string, callingCode = '') {
  const dialled = DIALLED_WITH_ZERO.has(callingCode) ? national : withoutZeros(national);
  return `\u2066+${callingCode}\u00a0${dialled}\u2069`;
}

export function isPossibleNumber(national: string, { cca2, callingCode }: Country): boolean {
  if (UNCHECKED.has(cca2)) return true;
  const known = OUTDATED.has(cca2) ? [] : locales.filter((locale) => locale.endsWith(`-${cca2}`));
  if (!known.length) return national.length >= 6 && national.length <= 14;
  return isMobilePhone(`+${callingCode[0]}${withoutZeros(national)}`, known);
}
