import { type FamilyMemberRecord } from '@/foundation/store';
import { localText } from '@/server/app-types';

/** What somebody of the family is to the patient, in the current language. May be empty. */
export const relationOf = ({ relation, customRelation }: FamilyMemberRecord) =>
  localText(relation?.name) || (customRelation ?? '');

/** "Abdullah (son)". Nothing for the patient. */
export function personOf(familyMember: string, family: readonly FamilyMemberRecord[]) {
  const member = family.find(({ _id }) => _id === familyMember);
  if (!member) return undefined;
  const relation = relationOf(member);
  return relation ? `${member.name} (${relation})` : member.name;
}
