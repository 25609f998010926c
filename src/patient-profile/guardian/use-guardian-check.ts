import { useAdultCheck, useGetFamilyMemberById } from '@/server/family';

/** Offline no answer comes. There is no wait for it then: the press itself says why nothing can be booked. */
const isOnItsWay = ({ isLoading, isPaused }: { isLoading: boolean; isPaused: boolean }) =>
  isLoading && !isPaused;

/** Whether a session waits for a guardian, whom each patient under 18 needs. No member means the patient. */
export function useGuardianCheck(familyMember = '') {
  const adultCheck = useAdultCheck({ familyMemberId: familyMember });
  const member = useGetFamilyMemberById(familyMember);
  const { isLessThan18, guardian } = adultCheck.data ?? {};
  return {
    isWaiting: isOnItsWay(adultCheck) || isOnItsWay(member),
    isGuardianMissing: Boolean(isLessThan18 && !(familyMember ? member.data?.guardian : guardian)),
  };
}
