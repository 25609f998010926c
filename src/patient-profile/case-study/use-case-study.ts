import { useState } from 'react';
import { patientId } from '@/foundation/here';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { asList, asRecord, asText, type Fields } from '@/server/app-types';
import {
  updateFamilyMember,
  useGetFamilyMemberById,
  useGetFamilyMemberProfile,
  useRelations,
} from '@/server/family';
import {
  type ProfileChange,
  updatePatientApi,
  updateStoredPatient,
  usePatientProfile,
  useSaveProfile,
} from '@/server/patient';
import { type AnswerKind, type CaseStudyRelative, type Relation, type SelectedValues } from './types';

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
    // A relation that is no longer offered is sent back as it came.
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

/** What is known of the patient or the family member before the questions begin. */
export function useCaseStudy(memberId: string | null) {
  const own = usePatientProfile(Boolean(memberId));
  const theirs = useGetFamilyMemberProfile(memberId);
  const member = useGetFamilyMemberById(memberId);
  const relations = useRelations();

  const needed = memberId ? [theirs, member, relations] : [own, relations];
  const profile = memberId ? theirs.data?.patientProfile : own.data?.data;
  const isError = needed.some((part) => part.isError);
  // An earlier reply doesn't tell whether the basic questions were answered since, so a new one is awaited.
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

/** Notes, here and on the server, that these questions were answered. */
function markAnswered(id: string | undefined, memberId: string | null, mark: Fields) {
  if (memberId) {
    updateFamilyMember(memberId, mark).catch(() => {});
    store.dispatch({ type: 'update-family-member', payload: { id: memberId, newValue: mark } });
    return;
  }
  if (!id) return;
  updatePatientApi(id, mark).catch(() => {});
  updateStoredPatient(id, mark);
}

/** Saves a case study for the person whom it was opened for. A second press while it runs does nothing. */
export function useSaveCaseStudy(memberId: string | null) {
  const { mutateAsync } = useSaveProfile();
  const [isSaving, setIsSaving] = useState(false);
  const save = async (answers: ProfileChange['answers']) => {
    // By the time the reply comes, another patient may have signed in.
    const id = patientId();
    setIsSaving(true);
    try {
      await mutateAsync({ memberId, answers });
    } finally {
      setIsSaving(false);
    }
    // The marks come last: until the answers are stored, the basic questions have to be asked again.
    const basics = memberId ? { hasBasicPatientProfileData: true } : null;
    markAnswered(id, memberId, { hasAdditionalPatientProfileData: true, ...basics });
  };
  return { isSaving, save };
}

const isRelative = (value: unknown): value is CaseStudyRelative =>
  typeof value === 'object' && value !== null;

function changedRelatives(list: CaseStudyRelative[], value: unknown) {
  if (!isRelative(value)) return list.filter(({ id }) => id !== value);
  const isKnown = list.some(({ id }) => id === value.id);
  return isKnown ? list.map((entry) => (entry.id === value.id ? value : entry)) : [...list, value];
}

/** What an answer becomes. An id takes a relative out of the list; a second tap takes back a choice. */
export function recordedAnswer(current: unknown, value: unknown, kind: AnswerKind): unknown {
  const list: unknown[] = Array.isArray(current) ? current : [];
  if (kind === 'new-member') return changedRelatives(list as CaseStudyRelative[], value);
  if (kind !== 'mcq') return value;
  return list.includes(value) ? list.filter((entry) => entry !== value) : [...list, value];
}
