import { type AuthSession, store, storeNow } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { configureAxios } from '@/server/client';
import { settleReturn } from '@/server/session/coming-back';

/** The prompt covers the screen until the step that goes on behind it has opened. */
const GUEST_MODE_ENDS_AFTER = 400;

/**
 * Where every way in ends: the person is now a signed-in patient. What a guest was about to do goes on, with the
 * patient's own token.
 */
export function enter(session: AuthSession) {
  configureAxios(session.access_token);
  store.dispatch({ type: 'auth-user', payload: session });
  // Before anything of the patient is drawn.
  settleReturn();
  // A start that finds traces of a patient whom it doesn't know clears them, and this one would have to begin anew.
  storeNow();
  // Planned first, so that a step that fails can't leave a patient in guest mode.
  setTimeout(() => store.dispatch(setNoLoginUser(false)), GUEST_MODE_ENDS_AFTER);
  store.getState().utils.noUserLoginModalOpenCallBack?.();
}
