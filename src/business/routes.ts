import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type BusinessRoutes = {
  CompanyRedeem: undefined;
  halvioBusinessRedeem:
    | {
        fromHome?: boolean;
      }
    | undefined;
  'organization-screen': undefined;
  'family-members-screen': undefined;
  invite_friend: undefined;
};

export const businessScreens = defineScreens<BusinessRoutes>({
  CompanyRedeem: lazy(() => import('./redeem-companies/RedeemCompanies')),
  halvioBusinessRedeem: lazy(() => import('./business-portal/HalvioBusinessRedeem')),
  'organization-screen': lazy(() => import('./organizations/OrganizationScreen')),
  'family-members-screen': lazy(() => import('./family/FamilyMembers')),
  invite_friend: lazy(() => import('./referrals/InviteFriend')),
});
