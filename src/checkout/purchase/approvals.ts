import { type FamilyMemberRecord, store } from '@/foundation/store';
import { familyMemberKey, familyMembersKey } from '@/server/family';
import { updateFamilyMember } from '@/server/family/requests';
import { setGeneralApprovalApi, updatePatientApi } from '@/server/patient';
import { queryClient } from '@/server/query';

type Acknowledged = { hasGeneralApprovalAck?: true; hasRightsApprovalAck?: true };

/** Records what was agreed to: for a family member on the member's record, otherwise on the patient's own. */
export async function acknowledge(approvals: Acknowledged, familyMember: string): Promise<void> {
  if (familyMember) {
    await updateFamilyMember(familyMember, approvals);
    void queryClient.invalidateQueries({ queryKey: familyMemberKey(familyMember) });
    void queryClient.invalidateQueries({ queryKey: familyMembersKey() });
    return;
  }
  const patientId = store.getState().auth.user?.user.id;
  if (!patientId) return;
  await updatePatientApi(patientId, approvals);
  // The session as it is now: its token may be new, or somebody else's.
  const session = store.getState().auth.user;
  if (session?.user.id !== patientId) return;
  store.dispatch({ type: 'auth-user', payload: { ...session, ...approvals } });
}

/** Whoever books a session agrees to its terms. No booking waits for that, or fails with it. */
export function checkApporaval(familyMember: string, members: FamilyMemberRecord[]) {
  const holder = familyMember ? members.find(({ _id }) => _id === familyMember) : store.getState().auth.user;
  if (!holder?.hasGeneralApprovalAck || !holder.hasRightsApprovalAck) {
    acknowledge({ hasGeneralApprovalAck: true, hasRightsApprovalAck: true }, familyMember).catch(() => {});
  }
  const declaration = { responsibleType: 'BENEFICIARY', ...(familyMember && { familyMember }) };
  setGeneralApprovalApi(declaration).catch(() => {});
}
