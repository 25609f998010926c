import { patientId } from '@/foundation/here';
import { type FamilyMemberRecord, type GuardianRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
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
  const id = patientId();
  if (!id) return;
  await updatePatientApi(id, { guardian });
  queryClient.setQueryData<unknown>(adultCheckKey(), (reply: unknown) =>
    reply ? { ...asRecord(reply), guardian } : undefined,
  );
  void queryClient.invalidateQueries({ queryKey: adultCheckKey() });
}

const SAUDI_ARABIA = '966';

/** The number as it is kept, without the zero that people put before it at home, and what is wrong with it. */
export function checkMobile(entered: string, callingCode: string) {
  const isSaudi = callingCode === SAUDI_ARABIA;
  const mobile = isSaudi && entered.length === 10 && entered.startsWith('0') ? entered.slice(1) : entered;
  if (!mobile) return { mobile, error: strings.guardianNumberRequired };
  const isPossible = isSaudi ? /^5\d{8}$/.test(mobile) : /^\d+$/.test(mobile);
  return { mobile, error: isPossible ? '' : strings.WrongNUmberEnterValidOne2 };
}
