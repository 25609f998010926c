import { patientId } from '@/foundation/here';
import { asRecord, asText, type Fields } from '@/server/app-types';
import { http } from '@/server/client';
import { getFamilyMemberProfile } from '@/server/family/requests';
import { getPatintProfileData } from './requests';

/** Relatives are sent without ids, since the server gives each a new one. */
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
  /** The family member whom the answers are about; the patient if missing. */
  memberId?: string | null;
  /** Only the new answers, or a function that makes them from the stored ones. Null removes an answer. */
  answers: Fields | ((stored: Fields) => Fields);
};

/**
 * Saves answers of either questionnaire. The server takes whole profiles and drops what is missing. So the
 * stored one is read first each time: the other questionnaire or another device may have added to it.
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
