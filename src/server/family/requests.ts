import { type FamilyMemberRecord } from '@/foundation/store';
import { asList, asRecord } from '@/server/app-types';
import { HELD, http, path } from '@/server/client';
import { mapAxiosError } from '@/server/failures';
import { readPatientProfile } from '@/server/patient/profile-record';
import { readAdultCheck, readFamilyMember, readRelationships } from './records';

/** What the form sends: one of the server's relationships by its id, or the patient's own words for it. */
export type FamilyMemberRequest = {
  name: string;
  /** Digits. */
  age: string;
  gender: 'MALE' | 'FEMALE';
} & ({ relation: string } | { customRelation: string });

export type FamilyMemberChange =
  | FamilyMemberRequest
  | Partial<Omit<FamilyMemberRecord, '_id' | 'name' | 'age' | 'gender' | 'relation' | 'customRelation'>>;

const MEMBERS = 'v2.0/api/family-members';
const memberAddress = (memberId: string) => MEMBERS + path`/${memberId}`;

export const getRelationships = async () =>
  readRelationships((await http.get<unknown>('v2.0/api/relationships')).data);

export const getRelations = getRelationships;

export const getFamilyMembers = async () => asList((await http.get<unknown>(MEMBERS)).data, readFamilyMember);

export const addFamilyMember = async (member: FamilyMemberRequest) =>
  readFamilyMember((await http.post<unknown>(MEMBERS, member, HELD)).data);

export async function getFamilyMemberById(memberId?: string | null): Promise<FamilyMemberRecord | null> {
  if (!memberId) return null;
  return readFamilyMember((await http.get<unknown>(memberAddress(memberId))).data);
}

export const updateFamilyMember = async (memberId: string, change: FamilyMemberChange) =>
  readFamilyMember((await http.patch<unknown>(memberAddress(memberId), change, HELD)).data);

export const deleteFamilyMember = (memberId: string) => http.delete<unknown>(memberAddress(memberId), HELD);

/** The answers that were given for a member, or null if there are none yet. */
export async function getFamilyMemberProfile(memberId: string) {
  const { data } = await http.get<unknown>(`${memberAddress(memberId)}/patientProfile`);
  return { patientProfile: readPatientProfile(asRecord(data).patientProfile) };
}

/**
 * Returns a failure instead of throwing it.
 * @deprecated Nothing uses it; take `useAdultCheck`.
 */
export async function adultCheckApi() {
  try {
    return readAdultCheck((await http.get<unknown>('api/family-members/adult-check')).data);
  } catch (failure) {
    return mapAxiosError(failure);
  }
}
