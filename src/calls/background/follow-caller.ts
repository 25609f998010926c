import { endOfSession } from '@/calls/held-call/end-time';
import { chatIdOf } from '@/chat';
import { atServerTime } from '@/foundation/server-time';
import { isKey } from '@/foundation/text';
import { onChild, readOnce } from '@/platform/realtime';
import { asRecord, asText } from '@/server/app-types';
import { getAppointmentById } from '@/server/appointments';
import { signInToFirebase } from '@/server/realtime';

/** Milliseconds for which a call rings when nothing tells whether the caller has given up. */
export const RINGS_FOR = 60_000;

/** What the chat holds of a call that wasn't answered. */
const MISSED = ['missed-audio-call', 'missed-video-call'];

/** Servers needn't repeat the kind of call in `type`. */
function isMissedCall(message: unknown) {
  const { callType, type } = asRecord(message);
  return MISSED.includes(asText(callType) || asText(type));
}

/** Tells when a call is over before it was answered: the session has ended, or the consultant has given up. Returns what ends it. */
export function followCaller(appointmentId: string, userId: string, isGone: () => void): () => void {
  let isEnded = false;
  const stops: (() => void)[] = [];

  async function follow() {
    const appointment = await getAppointmentById(appointmentId);
    if (isEnded) return;
    if (appointment.status !== 'on-going') return isGone();
    const end = endOfSession(appointment);
    if (end !== undefined) stops.push(atServerTime(end, isGone));

    const consultantId = appointment.consultant?._id;
    if (!isKey(consultantId)) return;
    await signInToFirebase(userId);
    const newest = { path: `messages/${chatIdOf(consultantId, userId)}`, limitToLast: 1 };
    const earlier = asRecord(await readOnce(newest));
    if (isEnded) return;
    const added = (message: unknown, key: string) => {
      if (!(key in earlier) && isMissedCall(message)) isGone();
    };
    stops.push(onChild(newest, { added }));
  }
  // A phone that can't find out rings for its usual time.
  follow().catch(() => {});
  return () => {
    isEnded = true;
    stops.forEach((stop) => stop());
  };
}
