import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage, storage } from '@/foundation/storage';
import { isIos, isPhoneApp } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { systemCalls } from '@/platform/system-calls';

let migrating: Promise<void> | undefined;

/**
 * The first push after an update can come before the app was opened, and who is signed in has to be brought over first.
 * All that is told of its call waits in turn, or one that was hung up at once would still begin.
 */
async function loadCalls() {
  const isKnown = hasMigratedFromAsyncStorage || storage.getString('myUserId');
  if (!isKnown) migrating ??= migrateFromAsyncStorage().catch(() => {});
  await migrating;
  return import('./calls');
}

/** For what was answered or declined in the app itself. */
export const stopRinging = (channelName: string | undefined) =>
  void loadCalls().then((calls) => calls.stopRinging(channelName));

/**
 * Follows the calls that the phone itself rings for, from the start of the process on: a push can start it with no
 * screen at all. Everything else is loaded with the first of them.
 */
export async function keepCalling() {
  systemCalls.onPush((push) => void loadCalls().then(({ ring }) => ring(push)));
  systemCalls.onAnswered((id) => void loadCalls().then(({ answer }) => answer(id)));
  systemCalls.onEnded((id) => void loadCalls().then(({ end }) => end(id)));
  systemCalls.onMuted((isMuted) => void loadCalls().then(({ followMute }) => followMute(isMuted)));
  systemCalls.onSettled(
    (channelName) => void loadCalls().then(({ settledElsewhere }) => settledElsewhere(channelName)),
  );
  if (isIos || !isPhoneApp) return;
  // Without a signed-in patient no call can come, and the right to ring isn't asked for.
  if (storage.getString('myUserId')) {
    const { prepareCalls } = await import('./prepare-calls');
    await prepareCalls();
  }
  await requestPermission('notifications').catch(() => {});
}
