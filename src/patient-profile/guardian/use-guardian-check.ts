import { useAdultCheck, useGetFamilyMemberById } from '@/server/family';

/** Without a connection no answer comes, and the press itself says why nothing can be booked. */
const isOnItsWay = ({ isLoading, isPaused }: { isLoading: boolean; isPaused: boolean }) =>
  isLoading && !isPaused;

/** Whether a session has to wait for a guardian: under 18 one must be on record. Without a member, of the patient. */
export function useGuardianCheck(familyMember = '') {
  const adultCheck = useAdultCheck({ familyMemberId: familyMember });
  const member = useGetFamilyMemberById(familyMember);
  const { isLessThan18, guardian } = adultCheck.data ?? {};
  return {
    isWaiting: isOnItsWay(adultCheck) || isOnItsWay(member),
    isGuardianMissing: Boolean(isLessThan18 && !(familyMember ? member.data?.guardian : guardian)),
  };
}
