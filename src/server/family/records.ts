import { type FamilyMemberRecord, type GuardianRecord, type RelationshipRecord } from '@/foundation/store';
import { asFlag, asList, asLocalText, asRecord, asText } from '@/server/app-types';

const readRelationship = (value: unknown): RelationshipRecord => {
  const record = asRecord(value);
  return { ...record, _id: asText(record._id), name: asLocalText(record.name) };
};

export const readRelationships = (body: unknown) => asList(body, readRelationship);

/** Only an empty value means "no guardian": the server may give just the guardian's id. */
function readGuardian(value: unknown): GuardianRecord | null {
  const record = asRecord(value);
  if (!asText(value) && !Object.values(record).some(Boolean)) return null;
  return {
    ...record,
    name: asText(record.name),
    relationship: asText(record.relationship) || undefined,
    customRelation: asText(record.customRelation) || null,
    guardianMobile: asText(record.guardianMobile),
    countryCode: asText(record.countryCode),
  };
}

export function readFamilyMember(value: unknown): FamilyMemberRecord {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    name: asText(record.name),
    age: asText(record.age),
    gender: record.gender === 'MALE' || record.gender === 'FEMALE' ? record.gender : undefined,
    relation: record.relation ? readRelationship(record.relation) : null,
    customRelation: asText(record.customRelation) || null,
    hasBasicPatientProfileData: asFlag(record.hasBasicPatientProfileData),
    hasAdditionalPatientProfileData: asFlag(record.hasAdditionalPatientProfileData),
    hasGeneralApprovalAck: asFlag(record.hasGeneralApprovalAck),
    hasRightsApprovalAck: asFlag(record.hasRightsApprovalAck),
    guardian: readGuardian(record.guardian),
  };
}

/** Whether the patient or family member needs a guardian, and who that is. */
export const readAdultCheck = (body: unknown) => ({
  isLessThan18: asFlag(asRecord(body).isLessThan18),
  guardian: readGuardian(asRecord(body).guardian),
});
