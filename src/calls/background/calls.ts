import '@/foundation/strings/feature-texts';
import { endAppointmentCall } from '@/calls/session';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import { type CallPush, systemCalls } from '@/platform/system-calls';
import { NotifService } from '@/server/notifications';
import { channelOf, handleAcceptCall } from './handle-accept-call';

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

/** The calls that ring or were answered, by the id that the system knows them by. */
const calls = new Map<string, { push: CallPushPayload; isAnswered?: boolean }>();

/** What the servers write into the notice that comes with a call. */
const CALL_NOTICE = 'مكالمة قادمة';

/** An app that an answer has brought up needs a moment before anything can open in it. */
const SETTLING = 500;
const LONGEST_START = 30_000;

const isFromAdmin = ({ consultantName }: CallPushPayload) => consultantName === 'admin';
const appointmentOf = (push: CallPushPayload) => push.appointment_id || push.appointmentId;
const signedInId = () => storage.getString('myUserId');

const removeCallNotices = () =>
  NotifService.getDeliveredNotifications((notices) => {
    for (const { identifier, body } of notices) {
      if (body === CALL_NOTICE) NotifService.removeDeliveredNotificationById(identifier);
    }
  });

export function ring({ id, data }: CallPush) {
  const push: CallPushPayload = data;
  const userId = signedInId();
  // Pushes can still reach the device of a patient who has left it, or of one who came after. An iPhone rings already.
  if (!userId || (push.patient && push.patient !== userId)) return systemCalls.end(id);
  // A push can come twice, also after its call was answered.
  if (calls.has(id)) return;
  calls.set(id, { push });
  const caller = isFromAdmin(push) ? strings.customerService : push.consultantName;
  systemCalls.show({ id, caller: caller ?? '', isVideo: true });
}

/** The stored sign-in has been read, and there is a screen to open the call over. */
const isInside = () => navigationRef.isReady() && Boolean(store.getState().auth.user?.user?.id);

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

async function untilReady(id: string) {
  const latest = Date.now() + LONGEST_START;
  do await pause(SETTLING);
  while (!(calls.has(id) && isInside()) && Date.now() < latest);
}

export async function answer(id: string) {
  systemCalls.bringToFront(id);
  removeCallNotices();
  await untilReady(id);
  systemCalls.bringToFront(id);

  const call = calls.get(id);
  const userId = signedInId();
  let isOpen = false;
  if (call && userId) {
    const { push } = call;
    call.isAnswered = true;
    const isOver = () => !calls.has(id) || signedInId() !== userId;
    const isAudio = push.call_type === 'audio';
    const of = [appointmentOf(push), isFromAdmin(push), userId, push.callLogId] as const;
    isOpen = await handleAcceptCall(isAudio, ...of, isOver);
    if (isOpen) systemCalls.opened(id);
  }
  // Android's screen makes room for the app's own. An iPhone shows the call for as long as it lasts.
  if (!isIos || !isOpen) forget(id);
}

const channelOfPush = (push: CallPushPayload) =>
  channelOf(appointmentOf(push), isFromAdmin(push), signedInId());

/** An iPhone rings beside the app's own screen: a call that was answered or declined there rings no longer. */
export function stopRinging(channelName: string | undefined) {
  for (const [id, { push, isAnswered }] of calls) {
    if (!isAnswered && channelOfPush(push) === channelName) forget(id);
  }
}

function forget(id: string) {
  calls.delete(id);
  systemCalls.end(id);
}

/** The patient declined, or hung up there: then nobody must go on hearing them. */
export function end(id: string) {
  const call = calls.get(id);
  forget(id);
  removeCallNotices();
  if (!call?.isAnswered) return;
  // Its screen may still be opening, and would join after this.
  void endAppointmentCall(channelOfPush(call.push));
}
