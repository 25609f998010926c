import { client, openedClient } from './connection';
import { offlineValues } from './offline-values';
import { type RealtimeUser, realtimeError } from './types';

let signingIn: Promise<unknown> = Promise.resolve();

export async function signInWithCustomToken(token: string): Promise<RealtimeUser> {
  const attempt = client().then((opened) => opened.signIn(token));
  signingIn = attempt.catch(() => {});
  try {
    const user = await attempt;
    offlineValues.keepFor(user.uid);
    return user;
  } catch (error) {
    throw realtimeError(error);
  }
}

/** Who the database takes this device for; null until a sign-in of this run has succeeded. */
export const currentUser = (): RealtimeUser | null => openedClient()?.currentUser() ?? null;

/** The user, once a sign-in that is under way has ended. */
export async function whenSignedInKnown(): Promise<RealtimeUser | null> {
  await signingIn;
  return currentUser();
}

/** Also forgets the values that were kept for offline use. */
export async function signOutRealtime(): Promise<void> {
  offlineValues.clear();
  await openedClient()?.signOut();
}
