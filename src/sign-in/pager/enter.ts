import { type AuthSession, store, storeNow } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { settleReturn } from '@/server/session/coming-back';

/** Milliseconds. The prompt covers the screen until the step behind it has opened. */
const GUEST_MODE_ENDS_AFTER = 400;

/**
 * Every way to sign in ends here: the person is a signed-in patient now. What a guest wanted to do goes on,
 * with the patient's own token.
 */
export function enter(session: AuthSession) {
  configureAxios(session.access_token);
  store.dispatch({ type: 'auth-user', payload: session });
  // Comes before anything is drawn for the patient.
  settleReturn();
  // Stored at once: a start that finds data of an unknown patient removes them, and the sign-in with them.
  storeNow();
  // Planned before the step, which could fail and leave the patient in guest mode.
  setTimeout(() => store.dispatch(setNoLoginUser(false)), GUEST_MODE_ENDS_AFTER);
  const { noLoginUser, noUserLoginModalOpenCallBack: goOn } = store.getState().utils;
  if (goOn) goOn();
  // The step reads everything anew. Without one, lists on the screen would go on selling what the patient has joined.
  else if (noLoginUser) void queryClient.invalidateQueries();
}
