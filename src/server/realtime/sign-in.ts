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

/** What a message of the database takes on its way, at most, in milliseconds. */
const ON_ITS_WAY = 1000;

let isFollowingClock = false;

/** The database tells with each connection how far this device's clock is off. Browsers see no reply's date of others. */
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
  // The patient may have signed out while the database was still answering.
  if (!isWanted()) {
    await signOutRealtime();
    throw new Error('The session has ended.');
  }
  return user;
}

/**
 * Makes sure that the realtime database takes this device for the patient. Callers at the same time share one sign-in.
 * A renewal signs in also where an earlier one still stands.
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

/** Ends every subscription, the sign-in and what the database kept for the time without a connection. */
export async function signOutOfFirebase() {
  running = undefined;
  detachAll();
  await signOutRealtime();
}
