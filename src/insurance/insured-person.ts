import { useClock } from '@/foundation/clock';
import { ageOf, isHijriDOB, readBirthDate } from '@/foundation/text';
import { useOwnIdentity } from '@/shared/own-identity';

/**
 * What insurers need to know of the patient, or nothing while the record can't be read yet: then wait. Without `birth`
 * no insurer may be asked, and the identity is verified first.
 */
export function useInsuredPerson() {
  const identity = useOwnIdentity();
  const birthDate = identity?.date_of_birth;
  const age = useClock((now) => ageOf(birthDate, new Date(now)) ?? NaN);
  if (!identity) return undefined;
  const born = readBirthDate(birthDate);
  return {
    isVerified: Boolean(identity.nationalId && born) && !isHijriDOB(birthDate),
    birth: born && { age, dob: born.format('YYYY-MM-DD') },
  };
}
