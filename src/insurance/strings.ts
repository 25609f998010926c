import { joinStrings } from '@/foundation/strings/define';
import { insuranceApprovalsTexts } from './approvals/texts';
import { insuranceEntryTexts } from './entry/texts';
import { insuranceInstantTexts } from './instant/texts';
import { insuranceLinkTexts } from './link/texts';
import { insurancePoliciesTexts } from './policies/texts';
import { insuranceRequestTexts } from './request/texts';

export const insuranceStrings = joinStrings(
  insuranceLinkTexts,
  insurancePoliciesTexts,
  insuranceInstantTexts,
  insuranceEntryTexts,
  insuranceRequestTexts,
  insuranceApprovalsTexts,
);
