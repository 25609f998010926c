import { ageOf } from '@/foundation/text';

/** Minors need a guardian. A birth date that is missing or can't be read doesn't make one a minor. */
export function checkIfUserLessThan18year(
  dateOfBirth?: string | null,
  _nationalId?: string | null,
  _isYaqeenVerified?: boolean,
): boolean {
  const age = ageOf(dateOfBirth);
  return age !== undefined && age < 18;
}
