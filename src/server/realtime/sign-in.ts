import { noteServerTime } from '@/foundation/server-time';
import {
  currentUser,
  onValue,
  type RealtimeUser,
  signInWithCustomToken,
  signOutRealtime,
} from '@/platform/realtime';
import { http, path } from '@/server/client';
import { detachAll } from './attached-listeners';

async function getFirebaseToken(patientId: string): Promise<string> {
  const { data } = await http.get<{ token?: unknown }>(path`v2.0/api/patient/${patientId}/generate-token`);
  if (typeof data.token !== 'string') throw new Error('');
  return data.token;
}

/** Milliseconds that a message of the database needs at most. */
const ON_ITS_WAY = 1000;

let isFollowingClock = false;

/** Each connection tells how wrong this device's clock is. Browsers can't read other servers' dates. */
function followClock() {
  if (isFollowingClock) return;
  isFollowingClock = true;
  onValue<number>('.info/serverTimeOffset', (lead) => {
    if (lead !== null) noteServerTime(lead, lead + ON_ITS_WAY);
  });
}

let running: { patientId: string; user: Promise<RealtimeUser> } | undefined;

async function signIn(patientId: string) {
  const isWanted = () => running?.patientId === patientId;
  const token = await getFirebaseToken(patientId);
  if (!isWanted()) throw new Error('The session has ended.');
  const user = await signInWithCustomToken(token);
  followClock();
  // The patient may have signed out before the database answered.
  if (!isWanted()) {
    await signOutRealtime();
    throw new Error('The session has ended.');
  }
  return user;
}

/**
 * Makes sure that the realtime database knows this device as the patient's. Callers at the same time share
 * one sign-in. `isRenewal` signs in again even if an earlier sign-in is still valid.
 */
export function signInToFirebase(patientId: string, isRenewal = false): Promise<RealtimeUser> {
  const user = currentUser();
  if (user?.uid === patientId && !isRenewal) return Promise.resolve(user);
  if (running?.patientId !== patientId) {
    const attempt = { patientId, user: Promise.resolve().then(() => signIn(patientId)) };
    running = attempt;
    const settled = () => {
      if (running === attempt) running = undefined;
    };
    attempt.user.then(settled, settled);
  }
  return running!.user;
}

/** Ends all subscriptions and the sign-in, and removes the values that were kept for offline times. */
export async function signOutOfFirebase() {
  running = undefined;
  detachAll();
  await signOutRealtime();
}
