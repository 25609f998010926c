import { deleteToken, getToken, removeDelivered } from '@/platform/notices';
import { openStore } from '@/platform/storage';

/** A store of its own: the app's is emptied at a sign-out, and a token may still have to be deleted then. */
const kept = openStore('halvio-push');
/** "used" as soon as a token is asked for. "over" from the sign-out until the token is deleted. */
const KEY = 'token';

let request: Promise<unknown> | undefined;
let deletion: Promise<void> | undefined;

async function deleteNow(isLate: boolean) {
  try {
    if (isLate) await removeDelivered();
    // If it were deleted before it has arrived, it would stay valid.
    await request;
    await deleteToken();
    kept.delete(KEY);
  } catch {
    // Some phones need a connection for this. The next call tries again.
  }
}

/**
 * Ends the pushes to this device, even if the server hasn't heard of the sign-out, and removes the notices
 * that came since. Never rejects, and does nothing once it has worked.
 */
export function forgetPushToken(): Promise<void> {
  const state = kept.getString(KEY);
  if (!state) return Promise.resolve();
  kept.set(KEY, 'over');
  deletion ??= deleteNow(state === 'over').finally(() => (deletion = undefined));
  return deletion;
}

/** The token for the patient who is signed in now. If possible it is never one of an earlier patient. */
export async function takePushToken(): Promise<string> {
  if (kept.getString(KEY) === 'over') await forgetPushToken();
  if (!kept.getString(KEY)) kept.set(KEY, 'used');
  const token = getToken();
  request = token.catch(() => {});
  return token;
}
