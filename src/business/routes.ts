import { LaterScreen } from '@/ui-kit/states/LaterScreen';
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
  CompanyRedeem: LaterScreen,
  halvioBusinessRedeem: LaterScreen,
  'organization-screen': LaterScreen,
  'family-members-screen': LaterScreen,
  invite_friend: LaterScreen,
});
