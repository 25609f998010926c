/** Who is verified: a citizen, a resident of Saudi Arabia, or anybody else. Nothing while no choice is made. */
export type VerificationMode = 'isSaudi' | 'inSaudi' | 'none' | null | undefined;

/** Citizens and residents have a number of ten digits that begins with this one. */
export const firstDigitOf = (mode: VerificationMode) =>
  mode === 'isSaudi' ? '1' : mode === 'inSaudi' ? '2' : undefined;

export const ID_LENGTH = 10;

/** Whether a number can be the identity number of somebody verified in the mode. */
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
