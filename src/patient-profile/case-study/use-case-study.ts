import { type FamilyMemberRecord } from '@/foundation/store';
import { asList, asRecord, asText, type Fields } from '@/server/app-types';
import { useGetFamilyMemberById, useGetFamilyMemberProfile, useRelations } from '@/server/family';
import { usePatientProfile } from '@/server/patient';
import { type CaseStudyRelative, type Relation, type SelectedValues } from './types';

export type CaseStudy = {
  /** Whom it is about; the patient without one. */
  member: FamilyMemberRecord | null;
  values: SelectedValues;
  relations: Relation[];
  /** Brings a stored profile into the form of `values`. */
  read: (profile: Fields | null) => SelectedValues;
};

function readRelative(value: unknown, relations: Relation[]): CaseStudyRelative {
  const { _id, relation, age, martialStatus, relationStatus } = asRecord(value);
  const relationId = asText(asRecord(relation)._id) || asText(relation);
  return {
    id: asText(_id),
    // One that is no longer offered goes back as it came.
    relation: relationId
      ? (relations.find((offered) => offered._id === relationId) ?? { _id: relationId, name: '' })
      : null,
    age: asText(age),
    martialStatus: asText(martialStatus) || null,
    relationStatus: asText(relationStatus),
  };
}

const readValues = (profile: Fields | null, relations: Relation[]): SelectedValues => ({
  ...profile,
  ...(Array.isArray(profile?.familyMember)
    ? { familyMember: asList(profile.familyMember, (relative) => readRelative(relative, relations)) }
    : null),
});

/** What is known of somebody before the questions begin. */
export function useCaseStudy(memberId: string | null) {
  const own = usePatientProfile(Boolean(memberId));
  const theirs = useGetFamilyMemberProfile(memberId);
  const member = useGetFamilyMemberById(memberId);
  const relations = useRelations();

  const needed = memberId ? [theirs, member, relations] : [own, relations];
  const profile = memberId ? theirs.data?.patientProfile : own.data?.data;
  const isError = needed.some((part) => part.isError);
  // Of an earlier reply it isn't known whether the basic questions were answered since.
  const isReady = !isError && needed.every((part) => part.data !== undefined && !part.isFetching);
  const read = (stored: Fields | null) => readValues(stored, relations.data ?? []);
  const data: CaseStudy | undefined =
    isReady && relations.data
      ? {
          member: (memberId && member.data) || null,
          values: read(profile ?? null),
          relations: relations.data,
          read,
        }
      : undefined;
  return {
    data,
    isError,
    isPaused: needed.some((part) => part.isPaused),
    refetch: () => Promise.all(needed.filter((part) => part.isError).map((part) => part.refetch())),
  };
}
