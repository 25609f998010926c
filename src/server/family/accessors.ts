import { useEffect } from 'react';
import { type RelationshipRecord, useAppDispatch } from '@/foundation/store';
import { useUserId } from '@/server/account';
import { localText } from '@/server/app-types';
import { path } from '@/server/client';
import {
  extendResult,
  keyOf,
  queryKey,
  useCustomQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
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

export const familyMemberProfileKey = keyOf('family-member-profile');

export const useGetFamilyMemberProfile = (memberId?: string | null) =>
  useServerQuery({
    queryKey: familyMemberProfileKey(memberId),
    queryFn: () => getFamilyMemberProfile(memberId ?? ''),
    enabled: Boolean(memberId),
    ...answersAnew,
  });

export const relationshipsKey = keyOf('relationships');

export const useGetRelationships = () =>
  useServerQuery({ queryKey: relationshipsKey(), queryFn: getRelationships });

const wordRelations = (relations: RelationshipRecord[]) =>
  relations.map((relation) => ({ ...relation, name: localText(relation.name) }));

export const relationsKey = keyOf('relations');

/** The relationships with their names in the current language. */
export const useRelations = () =>
  useServerQuery({ queryKey: relationsKey(), queryFn: getRelations, select: wordRelations });

const adultCheckAddress = (memberId?: string | null) =>
  `v2.0/api/family-members/adult-check?${memberId ? path`familyMemberId=${memberId}` : ''}`;

/** Without a member, of the patient. Its entry holds the reply as it came. */
export const adultCheckKey = (memberId?: string) => queryKey(adultCheckAddress(memberId), []);

/** Asks for the patient when no member is given. */
export const useAdultCheck = ({ familyMemberId }: { familyMemberId?: string | null }) =>
  useCustomQuery({
    url: adultCheckAddress(familyMemberId),
    option: { select: readAdultCheck },
  });

export const useAddFamilyMember = () => useServerMutation({ mutationFn: addFamilyMember });

export const useUpdateFamilyMember = () =>
  useServerMutation({
    mutationFn: ({ memberId, body }: { memberId: string; body: FamilyMemberChange }) =>
      updateFamilyMember(memberId, body),
  });

export const useDeleteFamilyMember = () => useServerMutation({ mutationFn: deleteFamilyMember });
