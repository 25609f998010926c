import { joinStrings } from '@/foundation/strings/define';
import { businessPortalTexts } from './business-portal/texts';
import { familyTexts } from './family/texts';
import { businessOrganizationsTexts } from './organizations/texts';
import { businessRedeemCompaniesTexts } from './redeem-companies/texts';
import { businessReferralsTexts } from './referrals/texts';
import { businessRequestsTexts } from './requests/texts';
import { businessVerificationTexts } from './verification/texts';

export const businessStrings = joinStrings(
  familyTexts,
  businessRedeemCompaniesTexts,
  businessVerificationTexts,
  businessOrganizationsTexts,
  businessPortalTexts,
  businessReferralsTexts,
  businessRequestsTexts,
);
