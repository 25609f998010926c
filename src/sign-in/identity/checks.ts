import { fixNumbers } from '@/foundation/constants';

/** Who is verified: a citizen, a resident of Saudi Arabia, or anybody else. Undefined until it is chosen. */
export type VerificationMode = 'isSaudi' | 'inSaudi' | 'none' | null | undefined;

/** The first digit of a citizen's or a resident's number. It has ten digits. */
export const firstDigitOf = (mode: VerificationMode) =>
  mode === 'isSaudi' ? '1' : mode === 'inSaudi' ? '2' : undefined;

const ID_LENGTH = 10;

/** Whether a number can be an identity number in the mode. */
export function verifyIdNumber(mode: VerificationMode, number: string | undefined): boolean {
  if (!mode || !number) return false;
  const first = firstDigitOf(mode);
  return !first || (number.length === ID_LENGTH && number.startsWith(first));
}

/** A first and a last name at least, each of 2 to 12 letters. */
export function validateFullName(name: string): boolean {
  const words = name.split(' ').filter(Boolean);
  return words.length >= 2 && words.every(({ length }) => length >= 2 && length <= 12);
}

/**
 * What a field for an identity number does with an edit. Gives the digits that it then holds. "full" (no room
 * for more) and "wrong" (no such number begins like this) leave the field as it was.
 */
export function editIdNumber(
  text: string,
  firstDigits: string | undefined,
): { digits: string } | 'full' | 'wrong' {
  const digits = fixNumbers(text);
  if (text && !text.trim()) return 'full';
  if (!text || !firstDigits) return { digits };
  if (digits.length > ID_LENGTH) return 'full';
  return digits && firstDigits.includes(digits.charAt(0)) ? { digits } : 'wrong';
}
