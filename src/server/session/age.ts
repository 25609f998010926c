import { ageOf } from '@/foundation/text';

/** Whether the patient is a minor, who needs a guardian. Without a readable birth date they aren't. */
export function checkIfUserLessThan18year(
  dateOfBirth?: string | null,
  _nationalId?: string | null,
  _isYaqeenVerified?: boolean,
): boolean {
  const age = ageOf(dateOfBirth);
  return age !== undefined && age < 18;
}
