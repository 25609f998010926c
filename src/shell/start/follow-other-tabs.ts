import { navigationRef } from '@/foundation/navigation';
import { storage, watchStoredRoot } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { type LanguageCode } from '@/foundation/strings';
import { backHandlers } from '@/platform/back';
import { startAnew } from '@/platform/storage';
import { queryClient } from '@/server/query';
import { applyLanguage } from '@/ui-kit/language/switch-language';

/** The language that was chosen in another tab, until this tab changes too. */
let wanted: LanguageCode | undefined;
let stopWaiting: (() => void) | undefined;

/** Whether only the tabs or the way in are open, so that no form can be. */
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

/** Follows a change of language in another tab, once nothing is being written: it rebuilds all screens. */
function followLanguage(stored: LanguageCode) {
  const present = store.getState().rtl.rtl ? 'ar' : 'en';
  const chosen = storage.getString('@lang') ?? stored;
  // This comes from a tab that still waits to follow, and has stored the old language.
  if (chosen !== stored) return;
  wanted = stored === present ? undefined : stored;
  if (!wanted) return;
  // If this tab ends before it could follow, the next start reads the choice from here.
  storage.set('@lang', wanted);
  if (!stopWaiting) {
    const stops = [navigationRef.addListener('state', followAtRest), backHandlers.watch(followAtRest)];
    stopWaiting = () => stops.forEach((stop) => stop());
  }
  followAtRest();
}

/**
 * The tabs of a browser share the storage, and each writes all that it knows. If a tab didn't hear of the
 * others' changes, it would undo a sign-out, a new name or a change of language.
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
