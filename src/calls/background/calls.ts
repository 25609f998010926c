import '@/foundation/strings/feature-texts';
import { AppState } from 'react-native';
import { endAppointmentCall, endCall, forgetRinging, heldChannel } from '@/calls/session';
import { patientId, pause } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import { type CallPush, systemCalls } from '@/platform/system-calls';
import { isForAnother, NotifService } from '@/server/notifications';
import { signInToFirebase } from '@/server/realtime';
import { isPastCall } from '../held-call/is-past-call';
import { followCaller, RINGS_FOR } from './follow-caller';
import { channelOf, handleAcceptCall } from './handle-accept-call';
import { callOpening } from './opening';
import { restoreSignIn } from './restore-sign-in';

export { followMute } from '@/calls/session';

/** What a push says of a call. Its sender names the appointment in two ways. */
export type CallPushPayload = {
  /** "audio"; anything else means video. */
  call_type?: string;
  appointment_id?: string;
  appointmentId?: string;
  /** "admin" for customer service. */
  consultantName?: string;
  callLogId?: string;
  patient?: string;
};

type Call = {
  push: CallPushPayload;
  /** When it began to ring, by the phone's clock. */
  since: number;
  isAnswered?: boolean;
  /** Ends what watches for the caller giving up. */
  stopFollowing: () => void;
};

/** The calls that ring or were answered, by the id that the system knows them by. */
const calls = new Map<string, Call>();

/** What the servers write into the notice that comes with a call. */
const CALL_NOTICE = 'مكالمة قادمة';

/** An app that an answer has brought up needs a moment before anything can open in it. */
const SETTLING = 500;
const LONGEST_START = 30_000;
/** An iPhone ends its own ringing after a minute, and reports that like a decline. The app hears of the push a bit later. */
const DECLINED_WITHIN = 57_000;

const isFromAdmin = ({ consultantName }: CallPushPayload) => consultantName === 'admin';
const appointmentOf = (push: CallPushPayload) => push.appointment_id || push.appointmentId;
const signedInId = () => storage.getString('myUserId');

const removeCallNotices = () =>
  NotifService.getDeliveredNotifications((notices) => {
    for (const { identifier, body } of notices) {
      if (body === CALL_NOTICE) NotifService.removeDeliveredNotificationById(identifier);
    }
  });

/** A phone whose own clock is wrong would else never ring. Any reply of the servers sets it right. */
async function isTooLate(sentAt: number, userId: string) {
  await restoreSignIn()
    .then(() => signInToFirebase(userId, true))
    .catch(() => {});
  return isPastCall(sentAt);
}

export async function ring({ id, data, sentAt }: CallPush) {
  const push: CallPushPayload = data;
  const userId = signedInId();
  // An iPhone rings already.
  if (!userId || isForAnother(push.patient, userId)) return systemCalls.end(id);
  // A push can come twice, also after its call was answered.
  if (calls.has(id)) return;
  if (sentAt && isPastCall(sentAt) && (await isTooLate(sentAt, userId))) return systemCalls.end(id);
  calls.set(id, { push, since: Date.now(), stopFollowing: followRinging(id, push, userId) });
  // Until then nobody knows in which language to say who calls.
  if (isFromAdmin(push)) await restoreSignIn().catch(() => {});
  const caller = isFromAdmin(push) ? strings.customerService : push.consultantName;
  // Who calls can be faster than the push.
  if (calls.has(id) && !isTalking(push)) systemCalls.show({ id, caller: caller ?? '', isVideo: true });
}

/**
 * Both have called, and the specialist has come into the call in which the patient was waiting. Nobody waits for customer
 * service: whoever still holds its call has forgotten to hang up, and must hear the next one ring.
 */
function isTalking(push: CallPushPayload) {
  const { consultantUid } = store.getState().callAppointment.users;
  return consultantUid?.isOffline === false && heldChannel() === channelOfPush(push);
}

function followRinging(id: string, push: CallPushPayload, userId: string) {
  const giveUp = () => {
    drop(id);
    removeCallNotices();
  };
  const timer = setTimeout(giveUp, RINGS_FOR);
  const appointmentId = appointmentOf(push);
  const stop = !isFromAdmin(push) && appointmentId ? followCaller(appointmentId, userId, giveUp) : undefined;
  let ending: ReturnType<typeof setTimeout> | undefined;
  const look = () => {
    // A phone takes a moment to know a call. One that ended sooner would ring on.
    if (isTalking(push)) ending ??= setTimeout(giveUp, SETTLING);
  };
  look();
  const stopLooking = store.subscribe(look);
  return () => {
    clearTimeout(timer);
    clearTimeout(ending);
    stopLooking();
    stop?.();
  };
}

/** The stored sign-in has been read, and there is a screen to open the call over. */
const isInside = () => navigationRef.isReady() && Boolean(patientId());

/** False when the patient has hung up meanwhile, or answered yet another call. */
async function untilReady(id: string) {
  const latest = Date.now() + LONGEST_START;
  const isWanted = () => callOpening.get() === id;
  // An answer that has started the app can be told before its push, and so can its end.
  do await pause(SETTLING);
  while (isWanted() && !(calls.has(id) && isInside()) && Date.now() < latest);
  return isWanted();
}

/** Behind the lock of a phone the app may have to wait until the patient has opened it. */
const whenInFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      listener.remove();
      resolve();
    });
  });

async function open(id: string): Promise<boolean> {
  const call = calls.get(id);
  const userId = signedInId();
  if (!call || !userId) return false;
  const { push } = call;
  call.stopFollowing();
  call.isAnswered = true;
  stopRinging(channelOfPush(push));
  return handleAcceptCall(
    {
      isAudio: push.call_type === 'audio',
      appointmentId: appointmentOf(push),
      isFromAdmin: isFromAdmin(push),
      userId,
      callLogId: push.callLogId,
      consultantName: push.consultantName,
    },
    () => !calls.has(id) || signedInId() !== userId,
  );
}

export async function answer(id: string) {
  calls.get(id)?.stopFollowing();
  callOpening.set(id);
  try {
    await bringUp(id);
  } finally {
    if (callOpening.get() === id) callOpening.set(undefined);
  }
}

async function bringUp(id: string) {
  systemCalls.bringToFront(id);
  removeCallNotices();
  if (!(await untilReady(id))) return forget(id);
  await leaveEarlierCall(id);
  systemCalls.bringToFront(id);

  if (!(await open(id))) return drop(id);
  systemCalls.opened(id);
  // An iPhone shows the call for as long as it lasts.
  if (isIos) return;
  // Android's screen makes room for the app's own, but until that is seen it is the only way to hang up.
  await whenInFront();
  await pause(SETTLING);
  forget(id);
}

const channelOfPush = (push: CallPushPayload) =>
  channelOf(appointmentOf(push), isFromAdmin(push), signedInId());

/**
 * When a call ends, so do all that are open on the phone's own screen, and a locked phone hides the app. So this has to
 * happen before the answered one opens: an iPhone would take its sound.
 */
async function leaveEarlierCall(id: string) {
  const call = calls.get(id);
  const channelName = call && channelOfPush(call.push);
  if (channelName && heldChannel() !== channelName) await endCall();
}

/** An iPhone rings beside the app's own screen: a call that was answered or declined there rings no longer. */
export function stopRinging(channelName: string | undefined) {
  if (channelName) systemCalls.tellSettled(channelName);
  silence(channelName);
}

/** Another tab of the browser or the phone's own screen has taken care of it. */
export function settledElsewhere(channelName: string) {
  silence(channelName);
  const { appointment, isFromAdmin: isSupport } = store.getState().callAppointment;
  const ringing = channelOf(appointment?.id, isSupport, signedInId());
  if (ringing === channelName && heldChannel() !== channelName) forgetRinging();
}

function silence(channelName: string | undefined) {
  for (const [id, { push, isAnswered }] of calls) {
    if (!isAnswered && channelOfPush(push) === channelName) forget(id);
  }
}

function forget(id: string) {
  if (callOpening.get() === id) callOpening.set(undefined);
  calls.get(id)?.stopFollowing();
  calls.delete(id);
  systemCalls.end(id);
}

/** For a call that comes to nothing: without another one, the app has no reason to lie over a locked screen. */
function drop(id: string) {
  forget(id);
  if (!heldChannel()) systemCalls.endAll();
}

/** The patient declined, or hung up there: their microphone must go off. */
export function end(id: string) {
  const call = calls.get(id);
  drop(id);
  removeCallNotices();
  if (!call) return;
  const channelName = channelOfPush(call.push);
  // Its screen may still be opening, and would join after this.
  if (call.isAnswered) return void endAppointmentCall(channelName);
  if (isIos && Date.now() - call.since >= DECLINED_WITHIN) return;
  stopRinging(channelName);
  // An open app rings with a screen of its own beside the phone's.
  if (channelName) settledElsewhere(channelName);
}
