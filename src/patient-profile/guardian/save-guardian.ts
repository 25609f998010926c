import { type FamilyMemberRecord, type GuardianRecord, store } from '@/foundation/store';
import { asRecord } from '@/server/app-types';
import { adultCheckKey, familyMemberKey, updateFamilyMember } from '@/server/family';
import { updatePatientApi } from '@/server/patient';
import { queryClient } from '@/server/query';

/**
 * Puts the guardian on the record of the member, or of the patient when there is none. What checkout reads knows of it
 * at once: on a slow network the next press would be stopped again.
 */
export async function saveGuardian(guardian: GuardianRecord, familyMember: string): Promise<void> {
  if (familyMember) {
    const saved = await updateFamilyMember(familyMember, { guardian });
    queryClient.setQueryData<FamilyMemberRecord>(
      familyMemberKey(familyMember),
      (member) => member && { ...member, ...saved, guardian },
    );
    void queryClient.invalidateQueries({ queryKey: familyMemberKey(familyMember) });
    return;
  }
  const patientId = store.getState().auth.user?.user.id;
  if (!patientId) return;
  await updatePatientApi(patientId, { guardian });
  queryClient.setQueryData<unknown>(adultCheckKey(), (reply: unknown) =>
    reply ? { ...asRecord(reply), guardian } : undefined,
  );
  void queryClient.invalidateQueries({ queryKey: adultCheckKey() });
}
