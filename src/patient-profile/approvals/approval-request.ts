import { type GeneralApproval } from '@/server/patient';
import { type ApprovedUserType } from './documents';

/** What is written into the declaration. */
export type ApprovalTexts = {
  responsibleName: string;
  responsibleRelation: string;
  realPatientName: string;
  emergencyRelativeName: string;
  emergencyRelativeType: string;
  emergencyPhone: string;
};

/** The declaration as it is sent: without what was left empty, and with an emergency contact only of the patient. */
export function approvalRequest(responsibleType: ApprovedUserType, texts: ApprovalTexts): GeneralApproval {
  const { emergencyRelativeName, emergencyRelativeType } = texts;
  const sent = {
    responsibleName: texts.responsibleName,
    ...(responsibleType === 'BENEFICIARY' && { emergencyRelativeName, emergencyRelativeType }),
    responsibleRelation: texts.responsibleRelation,
    realPatientName: texts.realPatientName,
    emergencyPhone: texts.emergencyPhone,
  };
  return { responsibleType, ...Object.fromEntries(Object.entries(sent).filter(([, text]) => text)) };
}
