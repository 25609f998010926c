import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type MembershipRoutes = {
  halvioPlus:
    | {
        halvioPlusFlow?: unknown;
      }
    | undefined;
  'halvio-plus-details': undefined;
};

export const membershipScreens = defineScreens<MembershipRoutes>({
  halvioPlus: LaterScreen,
  'halvio-plus-details': LaterScreen,
});
