import { patientId } from '@/foundation/here';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { type CallLogMessageType, type ChatMessageRecord, sendItemToChat } from '@/server/chat';

/** The call that the patient has started, as the chat will tell of it when it isn't answered. */
let pending: ChatMessageRecord | undefined;

const makeItem = (callType: CallLogMessageType, from: string, appointment: string): ChatMessageRecord => ({
  callType,
  type: callType,
  timestamp: serverNow(),
  from,
  appointment,
});

/** Called as soon as the patient calls. */
export function setMissedCallMessage(isAudio: boolean, appointment: AppointmentRecord): void {
  const from = patientId();
  if (from) pending = makeItem(isAudio ? 'missed-audio-call' : 'missed-video-call', from, appointment._id);
}

/**
 * Calls that the consultant has started are told of by the other side. What is left of a call that never came about
 * says nothing about the next one.
 */
function startedHere(appointment: AppointmentRecord | null | undefined) {
  const from = patientId();
  if (!appointment || !from) return undefined;
  if (pending?.appointment !== appointment._id || pending.from !== from) return undefined;
  return {
    missed: pending,
    from,
    appointmentId: appointment._id,
    channel: appointment.id ?? appointment._id,
  };
}

/** The chat only lacks a line when this fails. */
const post = (channel: string, item: ChatMessageRecord) => sendItemToChat(channel, item).catch(() => {});

/** Called whenever another party joins the call. */
export async function onStartCall(
  isAudio: boolean,
  appointment: AppointmentRecord | null | undefined,
): Promise<void> {
  const call = startedHere(appointment);
  if (!call) return;
  const type = isAudio ? 'audio-call-started' : 'video-call-started';
  await post(call.channel, makeItem(type, call.from, call.appointmentId));
}

/** Called when the patient's call is over, and forgets it. Another one may have been started by then, which stays. */
export async function onEndCall(
  hasConsultantJoined: boolean,
  isAudio: boolean,
  appointment: AppointmentRecord | null | undefined,
): Promise<void> {
  const call = startedHere(appointment);
  if (!call) return;
  pending = undefined;
  const type = isAudio ? 'audio-call-ended' : 'video-call-ended';
  const item = hasConsultantJoined ? makeItem(type, call.from, call.appointmentId) : call.missed;
  await post(call.channel, item);
}
