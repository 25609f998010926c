import { navigationRef } from '@/foundation/navigation';
import { storage, watchStoredRoot } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { type LanguageCode } from '@/foundation/strings';
import { backHandlers } from '@/platform/back';
import { startAnew } from '@/platform/storage';
import { queryClient } from '@/server/query';
import { applyLanguage } from '@/ui-kit/language/switch-language';

/** The language chosen in another tab, until this one follows. */
let wanted: LanguageCode | undefined;
let stopWaiting: (() => void) | undefined;

/** Nothing lies over the tabs or the way in, so no form can be open. */
const isAtRest = () =>
  !backHandlers.count() && !(navigationRef.isReady() && navigationRef.getRootState()?.index);

function followAtRest() {
  if (!wanted || !isAtRest()) return;
  stopWaiting?.();
  stopWaiting = undefined;
  queryClient.removeQueries({ queryKey: ['consultant'] });
  applyLanguage(wanted);
  wanted = undefined;
}

/** A change of language builds every screen anew, and would take along what is being written there. */
function followLanguage(stored: LanguageCode) {
  const present = store.getState().rtl.rtl ? 'ar' : 'en';
  const chosen = storage.getString('@lang') ?? stored;
  // A tab that still waits goes on storing the language before.
  if (chosen !== stored) return;
  wanted = stored === present ? undefined : stored;
  if (!wanted) return;
  // Should this tab end before it could follow, the next start has the choice from here.
  storage.set('@lang', wanted);
  if (!stopWaiting) {
    const stops = [navigationRef.addListener('state', followAtRest), backHandlers.watch(followAtRest)];
    stopWaiting = () => stops.forEach((stop) => stop());
  }
  followAtRest();
}

/**
 * Tabs of a browser share what is stored, and each writes down all that it knows. Without the news of the others it
 * would undo a sign-out, a new name or a change of language.
 */
export const followOtherTabs = () =>
  watchStoredRoot(({ auth, rtl }) => {
    const session = store.getState().auth.user;
    if (auth?.user?.user?.id !== session?.user?.id) return startAnew();
    if (auth?.user && JSON.stringify(auth.user) !== JSON.stringify(session)) {
      store.dispatch({ type: 'auth-user', payload: auth.user });
    }
    if (rtl) followLanguage(rtl.rtl ? 'ar' : 'en');
  });
