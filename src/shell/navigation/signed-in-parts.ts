import { lazy } from '@/foundation/lazy';
import { HomeBottomTabs, HomeTab } from '@/shell/routes';
import { untilLoaded } from './until-loaded';

/** The way in does without all that follows, so it is fetched when somebody is inside or soon will be. */
export const SignedInBody = lazy(() => import('./SignedInBody'));
export const PatientServices = lazy(() => untilLoaded(() => import('./PatientServices')));

/** Never fails: what has not arrived is fetched again when it is drawn. */
export const loadSignedInParts = () =>
  Promise.allSettled([SignedInBody, HomeBottomTabs, HomeTab].map((part) => part.preload()));
