import { hasPlatformFeatureAsync } from 'expo-device';
import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { AppRegistry, AppState, NativeModules, PermissionsAndroid, Platform } from 'react-native';
import CallKeep, { CONSTANTS } from 'react-native-callkeep';
import VoipPushes from 'react-native-voip-push-notification';
import { isIos } from '../device';
import { makeEvent } from '../notices/listeners';
import { openAppSettings } from '../permissions';
import { askAndroid } from '../permissions/ask-android.native';
import { callPushFrom } from './call-push';
import { type CallPush, type SystemCalls } from './types';

const pushed = makeEvent<CallPush>({ holds: true });
const token = makeEvent<string>({ holds: true });
const answered = makeEvent<string>({ holds: true });
const ended = makeEvent<string>({ holds: true });
const muted = makeEvent<boolean>();

/** iPhones write an id in capital letters in some places and in small ones in others. */
const idOf = (id: string) => (isIos ? id.toLowerCase() : id);

/** Calls whose answer was told already. If an answer started the app, it is reported twice. */
const known = new Set<string>();
const open = new Set<string>();
/** Calls that the app has ended. The system reports their end as if the patient had hung up. */
const endedHere = new Set<string>();

function tellAnswer(given: string) {
  const id = idOf(given);
  if (known.has(id)) return;
  known.add(id);
  answered.tell(id);
}

/** The calls for which Android keeps the app running, each with the function that ends that. */
const kept = new Map<string, () => void>();

function letGo(id: string) {
  kept.get(id)?.();
  kept.delete(id);
}

/** The calls that the phone's own screen shows as muted. */
const mutedThere = new Set<string>();

const noteMuted = (id: string, isMuted: boolean) =>
  void (isMuted ? mutedThere.add(id) : mutedThere.delete(id));

function tellMuted(given: string, isMuted: boolean) {
  const id = idOf(given);
  // The system also reports what the app has just told it.
  if (mutedThere.has(id) === isMuted) return;
  noteMuted(id, isMuted);
  muted.tell(isMuted);
}

function tellEnd(given: string) {
  const id = idOf(given);
  open.delete(id);
  mutedThere.delete(id);
  letGo(id);
  if (!endedHere.delete(id)) ended.tell(id);
}

function end(id: string) {
  open.delete(id);
  mutedThere.delete(id);
  letGo(id);
  if (isIos) {
    endedHere.add(id);
    CallKeep.endCall(id);
    // On Android `endCall` would also take the phone's sound from a call that goes on in the app.
  } else CallKeep.reportEndCallWithUUID(id, CONSTANTS.END_CALL_REASONS.REMOTE_ENDED);
}

CallKeep.addEventListener('answerCall', ({ callUUID }) => tellAnswer(callUUID));
CallKeep.addEventListener('endCall', ({ callUUID }) => tellEnd(callUUID));
CallKeep.addEventListener('didPerformSetMutedCallAction', ({ callUUID, muted: isMuted }) =>
  tellMuted(callUUID, isMuted),
);
CallKeep.addEventListener('didLoadWithEvents', (events) => {
  for (const { name, data } of events) {
    if (name === 'RNCallKeepPerformAnswerCallAction') tellAnswer(data.callUUID);
    if (name === 'RNCallKeepPerformEndCallAction') tellEnd(data.callUUID);
    if (name === 'RNCallKeepDidPerformSetMutedCallAction') tellMuted(data.callUUID, data.muted);
  }
});

function followIphone() {
  const tellPush = (payload: object) => {
    const data = Object.fromEntries(
      Object.entries(payload)
        .filter(([, value]) => ['string', 'number'].includes(typeof value))
        .map(([name, value]) => [name, String(value)]),
    );
    if (!data.uuid) return;
    pushed.tell({ id: idOf(data.uuid), data });
    VoipPushes.onVoipNotificationCompleted(data.uuid);
  };
  VoipPushes.addEventListener('notification', tellPush);
  VoipPushes.addEventListener('register', token.tell);
  VoipPushes.addEventListener('didLoadWithEvents', (events) => {
    for (const { name, data } of events) {
      if (name === 'RNVoipPushRemoteNotificationReceivedEvent') tellPush(data as object);
      if (name === 'RNVoipPushRemoteNotificationsRegisteredEvent') token.tell(data as string);
    }
  });
  // The library loses an answer that was given before the app had loaded, but the system still knows it.
  void CallKeep.getCalls()
    .then((calls) => {
      for (const { callUUID, hasConnected, hasEnded, outgoing } of calls ?? []) {
        if (hasConnected && !hasEnded && !outgoing) tellAnswer(callUUID);
      }
    })
    .catch(() => {});
}

const TASK = 'halvio-call-pushes';

function readData(payload: Notifications.NotificationTaskPayload): Record<string, string> {
  if (!('data' in payload)) return {};
  const { dataString, ...data } = payload.data;
  const fields = data as Record<string, string>;
  try {
    return { ...fields, ...(JSON.parse(dataString ?? '{}') as object) };
  } catch {
    // `dataString` can also hold the push's own field "body", which may be any text.
    return fields;
  }
}

function followAndroid() {
  // The system runs this task when a push comes, also when the app is closed. In front the app rings itself.
  TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data }) => {
    const push = AppState.currentState === 'active' ? undefined : callPushFrom(readData(data));
    if (!push || kept.has(push.id)) return;
    // When the task ends, a closed app ends too: the answer would be lost, and nothing would end the ringing.
    const isOver = new Promise<void>((resolve) => kept.set(push.id, resolve));
    const { sentTime } = data as { sentTime?: number };
    pushed.tell({ ...push, sentAt: sentTime || undefined });
    await isOver;
  });
  void Notifications.registerTaskAsync(TASK).catch(() => {});
  // The call screen starts this task when somebody calls back from outside the app. There is nothing to do.
  AppRegistry.registerHeadlessTask('RNCallKeepBackgroundMessage', () => async () => {});
}

if (isIos) followIphone();
else followAndroid();

/** Operations that the library doesn't offer. Its own set-up would ask the patient in its own words. */
const calls = NativeModules.RNCallKeep as {
  setup(options: object): void;
  openPhoneAccounts(): void;
  hideWhenLocked?: () => void;
};

const mayReadNumbers = async () =>
  Number(Platform.Version) < 30 ||
  PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.READ_PHONE_NUMBERS);

let asked: Promise<unknown> | undefined;

/**
 * Newer Androids need this right to tell whether an account is on, and no call rings without it. It is asked for once in
 * each start. Nothing while it can't be asked for.
 */
async function maySeeAccount() {
  if (await mayReadNumbers()) return true;
  if (!asked && AppState.currentState !== 'active') return undefined;
  await (asked ??= askAndroid([PermissionsAndroid.PERMISSIONS.READ_PHONE_NUMBERS]));
  return mayReadNumbers();
}

/** Either name stands for it: newer Androids have another one. */
const PHONE_CALLS = ['android.software.telecom', 'android.software.connectionservice'];

export const service: SystemCalls = {
  async prepare({ appName, notice }) {
    // iPhones are ready from the start.
    if (isIos) return 'ready';
    try {
      // Some tablets know no phone calls. They would end the app here, at each start.
      if (!(await Promise.all(PHONE_CALLS.map(hasPlatformFeatureAsync))).includes(true)) return 'ready';
      calls.setup({
        additionalPermissions: [],
        imageName: 'ic_launcher',
        foregroundService: {
          // The library silences this channel for good, so it must not be the one of the pushes.
          channelId: 'ongoing_calls',
          channelName: `${appName} · ${notice}`,
          notificationTitle: notice,
          notificationIcon: 'ic_launcher',
        },
      });
      const maySee = await maySeeAccount();
      if (maySee === undefined) return 'failed';
      return maySee && (await CallKeep.hasPhoneAccount()) ? 'ready' : 'no-account';
    } catch {
      return 'failed';
    }
  },
  async openAccountSettings() {
    if (await mayReadNumbers()) calls.openPhoneAccounts();
    else await openAppSettings();
  },
  onPush: pushed.listen,
  onToken(listener) {
    const stop = token.listen(listener);
    if (isIos) VoipPushes.registerVoipToken();
    return stop;
  },
  show({ id, caller, isVideo }) {
    if (!isIos) CallKeep.displayIncomingCall(id, caller, '', 'number', isVideo);
  },
  onAnswered: answered.listen,
  onEnded: ended.listen,
  bringToFront(id) {
    if (isIos) return;
    CallKeep.backToForeground();
    CallKeep.setCurrentCallActive(id);
  },
  onMuted: muted.listen,
  isMuted: () => mutedThere.size > 0,
  setMuted(isMuted) {
    // Android's screen has made room for the app's own.
    if (!isIos) return;
    for (const id of open) {
      if (mutedThere.has(id) === isMuted) continue;
      noteMuted(id, isMuted);
      CallKeep.setMutedCall(id, isMuted);
    }
  },
  opened: (id) => void open.add(id),
  end,
  endAll() {
    open.forEach(end);
    service.hideBehindLock();
  },
  hideBehindLock() {
    if (!isIos) calls.hideWhenLocked?.();
  },
  tellSettled() {},
  onSettled: () => () => {},
};
