import { lazy } from '@/foundation/lazy';
import { HomeBottomTabs, HomeTab } from '@/shell/routes';
import { untilLoaded } from './until-loaded';

/** Fetched for patients and guests, and while the way in is being looked at: the way in itself does without. */
export const SignedInBody = lazy(() => import('./SignedInBody'));
export const PatientServices = lazy(() => untilLoaded(() => import('./PatientServices')));

/** Never fails: what has not arrived is fetched again when it is drawn. */
export const loadSignedInParts = () =>
  Promise.allSettled([SignedInBody, HomeBottomTabs, HomeTab].map((part) => part.preload()));
