import { KSA_CODE, patientId } from '@/foundation/here';
import { type FamilyMemberRecord, type GuardianRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { asRecord } from '@/server/app-types';
import { adultCheckKey, familyMemberKey, updateFamilyMember } from '@/server/family';
import { updatePatientApi } from '@/server/patient';
import { queryClient } from '@/server/query';

/**
 * Puts the guardian on the record of the member, or of the patient if none is given. Checkout learns of it at
 * once, or on a slow network the next press would be stopped again.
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
  const id = patientId();
  if (!id) return;
  await updatePatientApi(id, { guardian });
  queryClient.setQueryData<unknown>(adultCheckKey(), (reply: unknown) =>
    reply ? { ...asRecord(reply), guardian } : undefined,
  );
  void queryClient.invalidateQueries({ queryKey: adultCheckKey() });
}

/** The number as it is stored, without the zero that people write before it, and what is wrong with it. */
export function checkMobile(entered: string, callingCode: string) {
  const isSaudi = callingCode === KSA_CODE;
  const mobile = isSaudi && entered.length === 10 && entered.startsWith('0') ? entered.slice(1) : entered;
  if (!mobile) return { mobile, error: strings.guardianNumberRequired };
  const isPossible = isSaudi ? /^5\d{8}$/.test(mobile) : /^\d+$/.test(mobile);
  return { mobile, error: isPossible ? '' : strings.WrongNUmberEnterValidOne2 };
}
