import { useEffect } from 'react';
import { notePatient, useUserId } from '@/foundation/here';
import { type FamilyMemberRecord, type RelationshipRecord, useAppDispatch } from '@/foundation/store';
import { localText } from '@/server/app-types';
import { path } from '@/server/client';
import { isGone } from '@/server/failures';
import {
  extendResult,
  fetcher,
  keyOf,
  privateReply,
  queryClient,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { answersAnew } from '@/server/patient/profile-record';
import { readAdultCheck } from './records';
import {
  addFamilyMember,
  deleteFamilyMember,
  type FamilyMemberChange,
  type FamilyMemberRequest,
  getFamilyMemberById,
  getFamilyMemberProfile,
  getFamilyMembers,
  getRelations,
  getRelationships,
  updateFamilyMember,
} from './requests';

export const familyMembersKey = keyOf('getFamilyMembers');

/** The people whom the patient books for. The store keeps them too, for screens that only need a name. */
export function useGetFamilyMembers() {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const result = useServerQuery({
    queryKey: familyMembersKey(),
    queryFn: getFamilyMembers,
    enabled: Boolean(userId),
    // As the two below, it holds the numbers of guardians.
    meta: privateReply,
  });
  const members = result.data;
  useEffect(() => {
    // An empty list leaves the names of earlier members: past appointments still show them.
    if (members?.length) dispatch({ type: 'set-my-family-members', payload: members });
  }, [members, dispatch]);
  return result;
}

export const familyMemberKey = keyOf('familyMember');

export function useGetFamilyMemberById(memberId?: string | null) {
  const result = useServerQuery({
    queryKey: familyMemberKey(memberId),
    queryFn: () => getFamilyMemberById(memberId),
    enabled: Boolean(memberId),
    meta: privateReply,
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(memberId) && result.isLoading;
    },
  });
}

export const useGetFamilyMemberProfile = (memberId?: string | null) =>
  useServerQuery({
    queryKey: ['family-member-profile', memberId],
    queryFn: () => getFamilyMemberProfile(memberId ?? ''),
    enabled: Boolean(memberId),
    ...answersAnew,
  });

export const useGetRelationships = () =>
  useServerQuery({ queryKey: ['relationships'], queryFn: getRelationships });

const wordRelations = (relations: RelationshipRecord[]) =>
  relations.map((relation) => ({ ...relation, name: localText(relation.name) }));

/** The relationships with their names in the current language. */
export const useRelations = () =>
  useServerQuery({ queryKey: ['relations'], queryFn: getRelations, select: wordRelations });

/** Without a member, of the patient. Its entry holds the reply as it came. */
export const adultCheckKey = keyOf('adult-check');

/** Asks for the patient when no member is given. */
export const useAdultCheck = ({ familyMemberId }: { familyMemberId?: string | null }) =>
  useServerQuery({
    queryKey: adultCheckKey(familyMemberId || undefined),
    queryFn: () =>
      fetcher(
        `v2.0/api/family-members/adult-check?${familyMemberId ? path`familyMemberId=${familyMemberId}` : ''}`,
      ),
    select: readAdultCheck,
    meta: privateReply,
  });

/**
 * Changes the family, in the list here as well: a slow or failed reading anew would show it as before, and the patient
 * would do the same once more. It is read anew whatever came of the change, since only the reply may have got lost.
 */
async function changeFamily<Reply>(
  change: () => Promise<Reply>,
  changeList: (family: FamilyMemberRecord[], reply: Reply) => FamilyMemberRecord[],
): Promise<Reply> {
  const isSamePatient = notePatient();
  try {
    const reply = await change();
    if (isSamePatient()) {
      queryClient.setQueryData<FamilyMemberRecord[]>(
        familyMembersKey(),
        (family) => family && changeList(family, reply),
      );
    }
    return reply;
  } finally {
    void queryClient.invalidateQueries({ queryKey: familyMembersKey() });
  }
}

export const useAddFamilyMember = () =>
  useServerMutation({
    mutationFn: (member: FamilyMemberRequest) =>
      changeFamily(
        () => addFamilyMember(member),
        (family, added) => (added._id ? [...family, added] : family),
      ),
  });

export const useUpdateFamilyMember = () =>
  useServerMutation({
    mutationFn: ({ memberId, body }: { memberId: string; body: FamilyMemberChange }) =>
      changeFamily(
        async () => {
          const member = await updateFamilyMember(memberId, body);
          // With another age the member may need a guardian, or no longer. The checkout waits for the new answer.
          void queryClient.resetQueries({ queryKey: adultCheckKey(memberId) });
          return member;
        },
        (family, changed) => family.map((member) => (member._id === changed._id ? changed : member)),
      ),
  });

export const useDeleteFamilyMember = () =>
  useServerMutation({
    mutationFn: (memberId: string) =>
      changeFamily(
        () =>
          deleteFamilyMember(memberId).catch((failure: unknown) => {
            if (!isGone(failure)) throw failure;
          }),
        (family) => family.filter(({ _id }) => _id !== memberId),
      ),
  });
