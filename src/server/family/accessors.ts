import { useEffect } from 'react';
import { useUserId } from '@/foundation/here';
import { type RelationshipRecord, useAppDispatch } from '@/foundation/store';
import { localText } from '@/server/app-types';
import { path } from '@/server/client';
import { extendResult, fetcher, keyOf, useServerMutation, useServerQuery } from '@/server/query';
import { answersAnew } from '@/server/patient/profile-record';
import { readAdultCheck } from './records';
import {
  addFamilyMember,
  deleteFamilyMember,
  type FamilyMemberChange,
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
  });

export const useAddFamilyMember = () => useServerMutation({ mutationFn: addFamilyMember });

export const useUpdateFamilyMember = () =>
  useServerMutation({
    mutationFn: ({ memberId, body }: { memberId: string; body: FamilyMemberChange }) =>
      updateFamilyMember(memberId, body),
  });

export const useDeleteFamilyMember = () => useServerMutation({ mutationFn: deleteFamilyMember });
