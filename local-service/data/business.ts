import { defineData, idOf, text } from '../records';
import { personId } from './people';
import { PATIENT_ID } from './server';

/** The guardian of somebody under 18. */
type Guardian = {
  name: string;
  relationship?: string;
  customRelation?: string;
  guardianMobile: string;
  countryCode: string;
};

export type FamilyMember = {
  _id: string;
  /** The patient whose family it is. */
  patient: string;
  name: string;
  age: string;
  gender: 'MALE' | 'FEMALE';
  /** The id of a relationship. If missing, there are the patient's own words. */
  relation?: string;
  customRelation?: string;
  hasBasicPatientProfileData?: boolean;
  hasAdditionalPatientProfileData?: boolean;
  hasGeneralApprovalAck?: boolean;
  hasRightsApprovalAck?: boolean;
  guardian?: Guardian;
};

const relationships = [
  text('الزوج / الزوجة', 'Husband or wife'),
  text('الابن', 'Son'),
  text('الابنة', 'Daughter'),
  text('الأب', 'Father'),
  text('الأم', 'Mother'),
  text('الأخ', 'Brother'),
  text('الأخت', 'Sister'),
].map((name) => ({ _id: idOf('relationship', name.en), name }));

const relation = (name: string) => idOf('relationship', name);

export const SON_ID = idOf('family member', 'son');
export const COUSIN_ID = idOf('family member', 'cousin of the family');

export default defineData(() => ({
  relationships,
  familyMembers: [
    {
      _id: SON_ID,
      patient: PATIENT_ID,
      name: 'سلمان',
      age: '9',
      gender: 'MALE',
      relation: relation('Son'),
      hasBasicPatientProfileData: true,
      hasAdditionalPatientProfileData: true,
      hasGeneralApprovalAck: true,
      hasRightsApprovalAck: true,
      guardian: {
        name: 'نورة القحطاني',
        customRelation: 'والدته',
        guardianMobile: '512345678',
        countryCode: '966',
      },
    },
    {
      _id: idOf('family member', 'mother'),
      patient: PATIENT_ID,
      name: 'منيرة السبيعي',
      age: '61',
      gender: 'FEMALE',
      relation: relation('Mother'),
      hasBasicPatientProfileData: true,
      hasGeneralApprovalAck: true,
      hasRightsApprovalAck: true,
    },
    {
      _id: idOf('family member', 'cousin'),
      patient: PATIENT_ID,
      name: 'ريم',
      age: '16',
      gender: 'FEMALE',
      customRelation: 'ابنة خالتي',
    },
    {
      _id: COUSIN_ID,
      patient: personId('family'),
      name: 'لينا',
      age: '16',
      gender: 'FEMALE',
      customRelation: 'ابنة عمي',
    },
    {
      _id: idOf('family member', 'husband of the family'),
      patient: personId('family'),
      name: 'تركي الغامدي',
      age: '41',
      gender: 'MALE',
      relation: relation('Husband or wife'),
      hasBasicPatientProfileData: true,
      hasGeneralApprovalAck: true,
      hasRightsApprovalAck: true,
    },
  ] as FamilyMember[],
}));
