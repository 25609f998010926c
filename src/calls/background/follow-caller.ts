import { endOfSession } from '@/calls/held-call/end-time';
import { readCalled } from '@/calls/held-call/set-call-appointment';
import { chatIdOf } from '@/chat';
import { atServerTime, serverNow } from '@/foundation/server-time';
import { isKey } from '@/foundation/text';
import { onChild, readOnce } from '@/platform/realtime';
import { asNumber, asRecord, asText } from '@/server/app-types';
import { signInToFirebase } from '@/server/realtime';
import { CALLS_FOR } from '../held-call/is-past-call';
import { restoreSignIn } from './restore-sign-in';

/** Milliseconds for which a call rings when nothing tells whether the caller has given up. */
export const RINGS_FOR = 60_000;

/** What the chat holds of a call that wasn't answered. */
const MISSED = ['missed-audio-call', 'missed-video-call'];

/**
 * Tells when a call is over before it was answered: the session has ended, or the consultant has given up. `isWaiting`
 * is called once it is certain that they still wait. Returns what ends it.
 */
export function followCaller(
  appointmentId: string,
  userId: string,
  isGone: () => void,
  isWaiting = () => {},
): () => void {
  let isEnded = false;
  const stops: (() => void)[] = [];

  /** Servers needn't repeat the kind of call in `type`. A call that the patient gave up says nothing of this one. */
  function isGivenUp(message: unknown) {
    const { callType, type, from } = asRecord(message);
    return MISSED.includes(asText(callType) || asText(type)) && asText(from) !== userId;
  }

  /** The consultant may have given up before this began. An earlier call that was missed looks the same. */
  const mayBeOver = (message: unknown) =>
    isGivenUp(message) && asNumber(asRecord(message).timestamp) > serverNow() - CALLS_FOR;

  async function follow() {
    await restoreSignIn();
    const appointment = await readCalled(appointmentId);
    if (isEnded) return;
    if (appointment.status !== 'on-going') return isGone();
    const end = endOfSession(appointment);
    if (end !== undefined) stops.push(atServerTime(end, isGone));

    const consultantId = appointment.consultant?._id;
    if (!isKey(consultantId)) return;
    await signInToFirebase(userId);
    // Who gives up often writes at once, and a phone that slept would hear of the text alone.
    const newest = { path: `messages/${chatIdOf(consultantId, userId)}`, limitToLast: 10 };
    const earlier = asRecord(await readOnce(newest));
    if (isEnded) return;
    const added = (message: unknown, key: string) => {
      if (!(key in earlier) && isGivenUp(message)) isGone();
    };
    stops.push(onChild(newest, { added }));
    if (!Object.values(earlier).some(mayBeOver)) isWaiting();
  }
  // A phone that can't find out rings for its usual time.
  follow().catch(() => {});
  return () => {
    isEnded = true;
    stops.forEach((stop) => stop());
  };
}
