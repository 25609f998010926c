/*
 * Declares the screens around matching and the parameters each accepts, then ties each name to a
 * component. Typing `defineScreens` with `MatchingRoutes` links the two lists, so a new screen
 * needs an entry in both.
 */
import {
  type HelpFiltrationChoice,
  type HelpFiltrationQuestion,
} from '@/foundation/store/slices/filtration-questions';
import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type ClinicOfList } from '@/shared/opened-list';

export type MatchingRoutes = {
  'help-intro': undefined;
  'help-intro-tracker': undefined;
  'help-filtration': { isFlowA?: boolean } | undefined;
  /** The matching questions leave their answers in the store, the clinic's own hand them over. */
  'consultant-guide':
    | (ClinicOfList &
        Partial<Record<HelpFiltrationQuestion, HelpFiltrationChoice[]>> & { isFromSessionsFlowB?: boolean })
    | undefined;
  'sessions-flow-b': ClinicOfList | undefined;
  'sub-clinic':
    | {
        mainClinicId?: string;
        clinicTitle?: string;
        subClinicCount?: number;
      }
    | undefined;
  'main-clinic': undefined;
};

/**
 * Each import sits inside a function, so a screen's module is asked for when that function is
 * called, not when this module loads. The last two screens live under booking but are opened by
 * these names.
 */
export const matchingScreens = defineScreens<MatchingRoutes>({
  'help-intro': lazy(() => import('./intro/IntroHelpScreen')),
  'help-intro-tracker': lazy(() => import('./intro/IntroHelpTrackerScreen')),
  'help-filtration': lazy(() => import('./questionnaire/HelpFiltrationScreen')),
  'consultant-guide': lazy(() => import('./guide/ConsultantGuide')),
  'sessions-flow-b': lazy(() => import('./flow-b/SessionsFlowB')),
  'sub-clinic': lazy(() => import('@/booking/options/SubClinicScreen')),
  'main-clinic': lazy(() => import('@/booking/options/MainClinicScreen')),
});
