import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type MatchingRoutes = {
  'help-intro': undefined;
  'help-intro-tracker': undefined;
  'help-filtration': undefined;
  'consultant-guide': undefined;
  'sessions-flow-b':
    | {
        subCategories?: unknown;
        subClinics?: unknown;
        mainClinics?: unknown;
        clinicName?: string;
        clinicColor?: string;
        consultantTypeIds?: unknown;
      }
    | undefined;
  'sub-clinic':
    | {
        mainClinicId?: string;
        clinicTitle?: string;
        subClinicCount?: number;
      }
    | undefined;
  'main-clinic': undefined;
};

export const matchingScreens = defineScreens<MatchingRoutes>({
  'help-intro': LaterScreen,
  'help-intro-tracker': LaterScreen,
  'help-filtration': LaterScreen,
  'consultant-guide': LaterScreen,
  'sessions-flow-b': LaterScreen,
  'sub-clinic': lazy(() => import('@/booking/options/SubClinicScreen')),
  'main-clinic': lazy(() => import('@/booking/options/MainClinicScreen')),
});
