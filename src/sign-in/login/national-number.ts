import isMobilePhone, { locales } from 'validator/lib/isMobilePhone';
import { fixNumbers } from '@/foundation/constants';
import { type Country } from '@/sign-in/countries/country';

/** Countries where people write a zero before the number, which the server doesn't know. */
const DROPS_ZERO = new Set(['AE', 'SA']);

/** Countries whose numbers are sent without a check. */
const UNCHECKED = new Set(['MR', 'DJ', 'SD', 'SO', 'YE', 'PS', 'BH', 'OM', 'QA']);

/** Countries that give out numbers today which the validator refuses. */
const OUTDATED = new Set('AF AZ BF BG BJ EH GG GT JM LS LU MM MT NA TJ'.split(' '));

/** Calling codes of countries whose mobile numbers keep their first zero. */
const DIALLED_WITH_ZERO = new Set(['225', '226', '229', '242']);

const withoutZeros = (digits: string) => digits.replace(/^0+/, '');

/** The digits that were typed or pasted, without the calling code that some phones fill in too. */
export function readPhoneField(text: string, callingCode: string): string {
  const digits = fixNumbers(text);
  // Copied numbers often begin with a mark for the direction of writing.
  const prefix = /^\D*\+/.test(text) ? callingCode : `00${callingCode}`;
  return digits.startsWith(prefix) ? digits.slice(prefix.length) : digits;
}

/** The national number as the server knows it. Some people also type the calling code that stands above. */
export function nationalNumber(digits: string, country: Country): string {
  const national = DROPS_ZERO.has(country.cca2) ? withoutZeros(digits) : digits;
  const code = country.callingCode[0] ?? '';
  if (!national.startsWith(code) || isPossibleNumber(national, country)) return national;
  const rest = national.slice(code.length);
  return isPossibleNumber(rest, country) ? rest : national;
}

/** A national number in the form that one dials from anywhere, with the plus sign in front in Arabic too. */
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
