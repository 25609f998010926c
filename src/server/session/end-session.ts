import { AdjustEvents, segmentClient, setSegmentTrack, webengage } from '@/foundation/analytics';
import { cacheStorage, clearOlderStore, storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { onResetCommunityUser } from '@/foundation/store/slices/community';
import { resetSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { getUniqueId } from '@/platform/device';
import { supportMessaging } from '@/platform/sinks';
import { LogOutUserAPI } from '@/server/account/requests';
import { FCMService, NotifService } from '@/server/notifications';
import { clearQueryCache } from '@/server/query/persist-options';
import { signOutOfFirebase } from '@/server/realtime';

export type SessionEnd = {
  /** The patient signed out, closed the account, or signed in on another device. */
  reason: 'signed-out' | 'account-deleted' | 'other-device';
};

/** What a step of the sign-out can't do must not keep the patient signed in. */
const attempt = async (step: () => unknown) => {
  try {
    await step();
  } catch {
    // The remaining steps clear everything that is on this device.
  }
};

let ending: Promise<void> | undefined;

/** Ends the patient's stay on this device and leaves nothing of them behind. A second call joins the first. */
export function endSession(end: SessionEnd): Promise<void> {
  ending ??= run(end).finally(() => (ending = undefined));
  return ending;
}

/** The sign-out of a device that the patient has left for another one. */
export const logout = () => endSession({ reason: 'other-device' });

async function run({ reason }: SessionEnd) {
  const isOwnWish = reason !== 'other-device';
  const patient = store.getState().auth.user?.user;
  store.dispatch(onResetCommunityUser());
  store.dispatch({ type: 'reset-user-profile-whole-app' });
  store.dispatch(resetSnackBarStatus());

  if (patient) segmentClient.identify(`patient:${patient.id}`, { name: patient.name, user_id: patient.id });
  if (isOwnWish) AdjustEvents.Signed_Out();
  setSegmentTrack('Signed Out');

  if (reason !== 'account-deleted') await attempt(async () => LogOutUserAPI(await getUniqueId()));
  supportMessaging.logout();
  await attempt(FCMService.unSubscibe);
  await attempt(signOutOfFirebase);
  await attempt(cacheStorage.clearAll);
  // What an earlier version stored of the patient may still be there when it could not be brought over.
  await attempt(clearOlderStore);

  // From here on nothing may come in between: a screen that is still open would load the patient's data again.
  clearQueryCache();
  storage.clearAll();
  store.dispatch({ type: 'auth-reset' });

  if (isOwnWish) return;
  NotifService.showLocalNotification(undefined, strings.signedOut, strings.signedOutDesc, {}, {});
  webengage.user.logout();
}
