import { lazy } from '@/foundation/lazy';
import { HomeBottomTabs, HomeTab } from '@/shell/routes';

const RETRY_AFTER = 3000;

/** Nobody sees these services, so nobody could try again when they fail to arrive. */
async function loadServices() {
  for (;;) {
    try {
      return await import('./PatientServices');
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER));
    }
  }
}

/** The way in does without all that follows, so it is fetched when somebody is inside or soon will be. */
export const SignedInBody = lazy(() => import('./SignedInBody'));
export const PatientServices = lazy(loadServices);

/** Never fails: what has not arrived is fetched again when it is drawn. */
export const loadSignedInParts = () =>
  Promise.allSettled([SignedInBody, HomeBottomTabs, HomeTab].map((part) => part.preload()));
