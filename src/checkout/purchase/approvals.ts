import { type FamilyMemberRecord, store } from '@/foundation/store';
import { agreeByBooking } from '@/patient-profile';

/** Whoever books a session agrees to its terms. No booking waits for that, or fails with it. */
export function checkApporaval(familyMember: string, members: FamilyMemberRecord[]) {
  const holder = familyMember ? members.find(({ _id }) => _id === familyMember) : store.getState().auth.user;
  agreeByBooking(holder ?? {}, familyMember).catch(() => {});
}
