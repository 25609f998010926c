import { deleteToken, getToken, removeDelivered } from '@/platform/notices';
import { openStore } from '@/platform/storage';

/** A sign-out empties the app's own store; what is still to be deleted has to outlast it. */
const kept = openStore('halvio-push');
/** "used" from the moment that a token is asked for, "over" from the sign-out until it is deleted. */
const KEY = 'token';

let request: Promise<unknown> | undefined;
let deletion: Promise<void> | undefined;

async function deleteNow(isLate: boolean) {
  try {
    if (isLate) await removeDelivered();
    // A token that is still on its way would outlive its deletion.
    await request;
    await deleteToken();
    kept.delete(KEY);
  } catch {
    // Without a connection some phones can't; the next call tries again.
  }
}

/**
 * Ends the pushes to this device, whether or not the server has heard of the sign-out, and takes away what they
 * showed since. Never fails, and does nothing once it has worked.
 */
export function forgetPushToken(): Promise<void> {
  const state = kept.getString(KEY);
  if (!state) return Promise.resolve();
  kept.set(KEY, 'over');
  deletion ??= deleteNow(state === 'over').finally(() => (deletion = undefined));
  return deletion;
}

/** The token for the patient who is signed in now: never one that the patient before was known by, if it can be helped. */
export async function takePushToken(): Promise<string> {
  if (kept.getString(KEY) === 'over') await forgetPushToken();
  if (!kept.getString(KEY)) kept.set(KEY, 'used');
  const token = getToken();
  request = token.catch(() => {});
  return token;
}
