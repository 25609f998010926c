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
   * "signed-out", "account-deleted" and "other-device" are the patient's own doing. "expired" means that the
   * server no longer accepts the session, and the patient is about to sign in again.
   */
  reason: 'signed-out' | 'account-deleted' | 'other-device' | 'expired';
};

/** Why the session ends. Stored from the beginning of the sign-out until it is complete. */
const REASON = '@sessionEnd';

const LONGEST_STEP = 5000;

/** Runs a step of the sign-out. If it fails or takes too long, the patient is signed out all the same. */
async function attempt(step: () => unknown) {
  try {
    await within(LONGEST_STEP, Promise.resolve(step()));
  } catch {
    // The remaining steps remove everything from this device anyway.
  }
}

/** Removes everything of a patient from this device, except what they must find if they sign in again. */
async function clearDevice(awaited?: string) {
  await attempt(FCMService.unSubscibe);
  await attempt(signOutOfFirebase);
  await attempt(cacheStorage.clearAll);
  await attempt(clearFiles);

  // Nothing may be awaited from here on, or the patient's data could be loaded or stored again.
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

/** An iPhone would ring for its next user too. After a move, the other device has replaced the address. */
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
  // Values of an earlier version may still be there, if they couldn't be brought over.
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

/** Signs the patient out and removes everything of them from this device. A second call joins the first. */
export const endSession = (end: SessionEnd) =>
  run(end, () => {
    storage.set(REASON, end.reason);
    // Without this, calls to a closed app would ring for a patient who has signed out.
    storage.delete('myUserId');
    reportEnd(end);
    return finish(end);
  });

/** Signs out a device because the patient has moved to another one. */
export const logout = () => endSession({ reason: 'other-device' });

/** What is stored only while a patient is signed in. */
const traces = ['myUserId', '@privateKey', '@pubKey'];

/**
 * For a start, before anything is shown. Completes a sign-out that was cut short. If the record of the
 * sign-in can't be read, the app no longer knows the patient, and removes what is left of them.
 */
export async function settleSession() {
  const reason = storage.getString(REASON) as SessionEnd['reason'] | undefined;
  // `settleReturn` would bring back what an expired session left, and this end would then remove it.
  if (reason) return run({ reason }, () => finish({ reason }));
  settleReturn();
  if (!signedInPatient()?.id && traces.some((key) => storage.getString(key))) await clearDevice();
}
