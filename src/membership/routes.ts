import { defineScreens } from '@/foundation/navigation/define-screens';
import { lazy } from '@/foundation/lazy';

export type MembershipRoutes = {
  halvioPlus:
    | {
        /** Which landing page the patient was given. The plans are the same for all. */
        halvioPlusFlow?: string;
      }
    | undefined;
  'halvio-plus-details': undefined;
};

export const membershipScreens = defineScreens<MembershipRoutes>({
  halvioPlus: lazy(() => import('./plans/HalvioPlusScreen')),
  'halvio-plus-details': lazy(() => import('./HalvioPlusDetails')),
});
