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
    // Like the two below, it has the numbers of guardians.
    meta: privateReply,
  });
  const members = result.data;
  useEffect(() => {
    // If the list is empty, the names of earlier members stay: past appointments still show them.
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

/** Without an id it is the patient's. The entry holds the reply as it came. */
export const adultCheckKey = keyOf('adult-check');

/** Asks about the patient if no member is given. */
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
 * Changes the family, and the list here too: if a new list came late, the patient would do it again. The list
 * is read again even after a failure, since only the reply may have got lost.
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
          // At another age the member may need a guardian, or none any more. Checkout waits for the answer.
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
