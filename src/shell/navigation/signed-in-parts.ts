import { lazy } from '@/foundation/lazy';
import { HomeBottomTabs, HomeTab } from '@/shell/routes';
import { untilLoaded } from './until-loaded';

/** Loaded for patients and guests, and ahead of that during the way in, which doesn't need it itself. */
export const SignedInBody = lazy(() => import('./SignedInBody'));
export const PatientServices = lazy(() => untilLoaded(() => import('./PatientServices')));

/** Never rejects. What fails to load is loaded again when it is drawn. */
export const loadSignedInParts = () =>
  Promise.allSettled([SignedInBody, HomeBottomTabs, HomeTab].map((part) => part.preload()));
