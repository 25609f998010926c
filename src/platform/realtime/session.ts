import { client, openedClient } from './connection';
import { offlineValues } from './offline-values';
import { type RealtimeUser, realtimeError } from './types';

export async function signInWithCustomToken(token: string): Promise<RealtimeUser> {
  try {
    const user = await (await client()).signIn(token);
    offlineValues.keepFor(user.uid);
    return user;
  } catch (error) {
    throw realtimeError(error);
  }
}

/** The user that the database knows this device as; null until a sign-in since the start has succeeded. */
export const currentUser = (): RealtimeUser | null => openedClient()?.currentUser() ?? null;

/** Also forgets the values that were kept for the time without a connection. */
export async function signOutRealtime(): Promise<void> {
  offlineValues.clear();
  await openedClient()?.signOut();
}
