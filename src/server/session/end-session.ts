import { forgetPatient, report, segmentClient } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { signedInPatient, within } from '@/foundation/here';
import { cacheStorage, clearOlderStore, storage } from '@/foundation/storage';
import { store, storeNow } from '@/foundation/store';
import { onResetCommunityUser } from '@/foundation/store/slices/community';
import { resetSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { forgetUnsaved, putUnsavedAway } from '@/foundation/unsaved';
import { getUniqueId } from '@/platform/device';
import { clearFiles } from '@/platform/files';
import { LogOutUserAPI } from '@/server/account/requests';
import { FCMService, NotifService } from '@/server/notifications';
import { updatePatientApi } from '@/server/patient/requests';
import { clearQueryCache } from '@/server/query/persist-options';
import { signOutOfFirebase } from '@/server/realtime';
import { clearStorage, settleReturn } from './coming-back';
import { setSessionEnding } from './ending';

export type SessionEnd = {
  /**
   * The patient signed out, closed the account, or signed in on another device. "expired": the server accepts the
   * session no longer, and the patient is about to sign in again.
   */
  reason: 'signed-out' | 'account-deleted' | 'other-device' | 'expired';
};

/** Why the session ends, from the wish to leave until it is fulfilled. */
const REASON = '@sessionEnd';

const LONGEST_STEP = 5000;

/** What a step of the sign-out can't do, or not in time, must not keep the patient signed in. */
async function attempt(step: () => unknown) {
  try {
    await within(LONGEST_STEP, Promise.resolve(step()));
  } catch {
    // The remaining steps clear everything that is on this device.
  }
}

/** Takes everything that belongs to a patient off this device, but for what an awaited one is to find again. */
async function clearDevice(awaited?: string) {
  await attempt(FCMService.unSubscibe);
  await attempt(signOutOfFirebase);
  await attempt(cacheStorage.clearAll);
  await attempt(clearFiles);

  // From here on nothing may come in between: the patient's data would be loaded or stored again.
  clearQueryCache();
  clearStorage(awaited);
  store.dispatch({ type: 'auth-reset' });
  forgetUnsaved(!awaited);
  storeNow();
  forgetPatient();
}

function reportEnd({ reason }: SessionEnd) {
  const { id, name } = signedInPatient() ?? {};
  if (id) segmentClient.identify(`patient:${id}`, { name, user_id: id });
  report(signInEvents.signedOut, { isOwnWish: reason !== 'other-device' });
}

/** An iPhone would ring for its next user too. One that took over from here has its own address there by now. */
async function forgetCallAddress({ reason }: SessionEnd) {
  const id = signedInPatient()?.id;
  const isOwnDevice = reason === 'signed-out' || reason === 'expired';
  if (!id || !isOwnDevice || !storage.getString('push-token')) return;
  await attempt(() => updatePatientApi(id, { voipToken: null }));
}

async function finish({ reason }: SessionEnd) {
  store.dispatch(onResetCommunityUser());
  store.dispatch({ type: 'reset-user-profile-whole-app' });
  store.dispatch(resetSnackBarStatus());
  await forgetCallAddress({ reason });
  if (signedInPatient() && reason !== 'account-deleted') {
    await attempt(async () => LogOutUserAPI(await getUniqueId()));
  }
  // What an earlier version stored of the patient may still be there when it could not be brought over.
  await attempt(clearOlderStore);
  await clearDevice(reason === 'expired' ? signedInPatient()?.id : undefined);
  if (reason !== 'other-device') return;
  NotifService.showLocalNotification(undefined, strings.signedOut, strings.signedOutDesc, {}, {});
}

let ending: Promise<void> | undefined;

function run({ reason }: SessionEnd, work: () => Promise<void>) {
  if (reason === 'expired' && !ending) putUnsavedAway();
  setSessionEnding(true);
  ending ??= work().finally(() => {
    ending = undefined;
    setSessionEnding(false);
  });
  return ending;
}

/** Ends the patient's stay on this device and leaves nothing of them behind. A second call joins the first. */
export const endSession = (end: SessionEnd) =>
  run(end, () => {
    storage.set(REASON, end.reason);
    // Calls that come while the app is closed would ring for a patient who has signed out.
    storage.delete('myUserId');
    reportEnd(end);
    return finish(end);
  });

/** The sign-out of a device that the patient has left for another one. */
export const logout = () => endSession({ reason: 'other-device' });

/** What is stored only while a patient is signed in. */
const traces = ['myUserId', '@privateKey', '@pubKey'];

/**
 * For a start, before anything is shown: ends a session whose end was cut short, and clears what is left of a patient
 * whom the app no longer knows because the record of the sign-in could not be read.
 */
export async function settleSession() {
  const reason = storage.getString(REASON) as SessionEnd['reason'] | undefined;
  // What an expired session has put away would come back now, and go with its end.
  if (reason) return run({ reason }, () => finish({ reason }));
  settleReturn();
  if (!signedInPatient()?.id && traces.some((key) => storage.getString(key))) await clearDevice();
}
