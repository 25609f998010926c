import { patientId } from '@/foundation/here';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { familyMemberKey, familyMembersKey, updateFamilyMember } from '@/server/family';
import { type GeneralApproval, setGeneralApprovalApi, updatePatientApi } from '@/server/patient';
import { keyOf, privateReply, queryClient } from '@/server/query';
import { type ApprovedUserType } from './declarations';

type Acknowledged = { hasGeneralApprovalAck?: true; hasRightsApprovalAck?: true };

/** Records what was agreed to: for a family member on the member's record, otherwise on the patient's own. */
export async function acknowledge(approvals: Acknowledged, familyMember: string): Promise<void> {
  if (familyMember) {
    const saved = await updateFamilyMember(familyMember, approvals);
    const update = (member: FamilyMemberRecord) =>
      member._id === familyMember ? { ...member, ...saved } : member;
    // Put into the cache at once, or somebody who pays right after signing would be asked again.
    queryClient.setQueryData<FamilyMemberRecord>(familyMemberKey(familyMember), (one) => one && update(one));
    queryClient.setQueryData<FamilyMemberRecord[]>(familyMembersKey(), (all) => all?.map(update));
    void queryClient.invalidateQueries({ queryKey: familyMemberKey(familyMember) });
    void queryClient.invalidateQueries({ queryKey: familyMembersKey() });
    return;
  }
  const id = patientId();
  if (!id) return;
  const [saved] = await updatePatientApi(id, approvals);
  // The session is read only now: by then the token may have changed, or another patient have signed in.
  const session = store.getState().auth.user;
  if (session?.user.id !== id) return;
  // The replies to two approvals can cross. An approval is never taken back, so one "yes" is enough.
  const isGiven = (name: keyof Acknowledged) =>
    [approvals, saved, session].some((record) => record?.[name] === true);
  store.dispatch({
    type: 'auth-user',
    payload: {
      ...session,
      hasGeneralApprovalAck: isGiven('hasGeneralApprovalAck'),
      hasRightsApprovalAck: isGiven('hasRightsApprovalAck'),
    },
  });
}

/** Declarations that have reached the server without being marked as given yet, by whom they are about. */
const unmarked = new Map<string, string>();

/** What was signed, by whom it is about. The server gives none back, and may keep only the latest one. */
const signedKey = keyOf('signed-declaration');
queryClient.setQueryDefaults(signedKey(), { meta: privateReply });

/** Stores a declaration, then marks it as given. If the mark came first, a lost one would never be missed. */
export async function sign(declaration: GeneralApproval, familyMember: string): Promise<void> {
  const about = familyMember || (patientId() ?? '');
  const text = JSON.stringify(declaration);
  // A second try sends a declaration only if the first one failed to.
  if (unmarked.get(about) !== text) {
    await setGeneralApprovalApi({ ...declaration, ...(familyMember && { familyMember }) });
    unmarked.set(about, text);
    queryClient.setQueryData(signedKey(about), declaration);
  }
  await acknowledge({ hasGeneralApprovalAck: true }, familyMember);
  unmarked.delete(about);
}

/** Agrees to the terms, as each booking does. The signed declaration goes along, or its contact is lost. */
export async function agreeByBooking(
  given: { [Name in keyof Acknowledged]?: boolean },
  familyMember: string,
) {
  const signed = queryClient.getQueryData<GeneralApproval>(signedKey(familyMember || patientId()));
  await setGeneralApprovalApi({
    responsibleType: 'BENEFICIARY',
    ...signed,
    ...(familyMember && { familyMember }),
  });
  if (given.hasGeneralApprovalAck && given.hasRightsApprovalAck) return;
  await acknowledge({ hasGeneralApprovalAck: true, hasRightsApprovalAck: true }, familyMember);
}

/** What is written into the declaration. */
export type ApprovalTexts = {
  responsibleName: string;
  responsibleRelation: string;
  realPatientName: string;
  emergencyRelativeName: string;
  emergencyRelativeType: string;
  emergencyPhone: string;
};

/** The declaration as it is sent, without empty fields. Only the patient's own names an emergency contact. */
export function approvalRequest(responsibleType: ApprovedUserType, texts: ApprovalTexts): GeneralApproval {
  const { emergencyRelativeName, emergencyRelativeType } = texts;
  const sent = {
    responsibleName: texts.responsibleName,
    ...(responsibleType === 'BENEFICIARY' && { emergencyRelativeName, emergencyRelativeType }),
    responsibleRelation: texts.responsibleRelation,
    realPatientName: texts.realPatientName,
    emergencyPhone: texts.emergencyPhone,
  };
  return { responsibleType, ...Object.fromEntries(Object.entries(sent).filter(([, text]) => text)) };
}
