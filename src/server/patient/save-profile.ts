import { patientId } from '@/foundation/here';
import { asRecord, asText, type Fields } from '@/server/app-types';
import { http } from '@/server/client';
import { getFamilyMemberProfile } from '@/server/family/requests';
import { getPatintProfileData } from './requests';

/** Relatives go out without ids: the server gives each a new one. */
export function sentRelative(value: unknown) {
  const { age, martialStatus, relation, relationStatus } = asRecord(value);
  return {
    age,
    martialStatus,
    relation: typeof relation === 'string' ? relation : asText(asRecord(relation)._id) || null,
    relationStatus,
  };
}

export type ProfileChange = {
  /** The member of the family whom the answers are about; the patient without one. */
  memberId?: string | null;
  /** Only the answers that are new, or what they become beside the stored ones. Null takes one back. */
  answers: Fields | ((stored: Fields) => Fields);
};

/**
 * Saves answers of either questionnaire. The server takes the whole profile and drops what is left out, so that the
 * stored one is read anew each time: the other questionnaire or another device may have added to it.
 */
export async function saveProfile({ memberId, answers }: ProfileChange) {
  const patient = patientId();
  const stored = memberId
    ? (await getFamilyMemberProfile(memberId)).patientProfile
    : (await getPatintProfileData()).data;
  if (patientId() !== patient) throw new Error('Somebody else has signed in.');
  const whole: Fields = { ...stored, ...(typeof answers === 'function' ? answers({ ...stored }) : answers) };
  await http.put<unknown>('v2.0/api/patient/patientProfile', {
    ...whole,
    ...(memberId ? { familyMemberId: memberId } : null),
    ...(Array.isArray(whole.familyMember) ? { familyMember: whole.familyMember.map(sentRelative) } : null),
  });
}
