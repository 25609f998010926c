import { endAppointmentCall } from '@/calls/session';
import { atServerTime } from '@/foundation/server-time';
import { store } from '@/foundation/store';
import { endOfSession } from './end-time';

let known = '';
let stopWaiting: (() => void) | undefined;

function follow() {
  const { appointment } = store.getState().callAppointment;
  const { id, status } = appointment ?? {};
  const end = appointment ? endOfSession(appointment) : undefined;
  const next = [id, status, end].join(' ');
  if (next === known) return;
  known = next;
  stopWaiting?.();
  stopWaiting = undefined;
  if (!id) return;
  const endIt = () => void endAppointmentCall(id);
  if (status !== 'on-going') return endIt();
  if (end !== undefined) stopWaiting = atServerTime(end, endIt);
}

let isFollowing = false;

/**
 * A call ends with its session, whether it is on screen or not, and no longer rings then. Without a window it would
 * else go on for as long as the phone does.
 */
export function endWithSession() {
  if (isFollowing) return;
  isFollowing = true;
  store.subscribe(follow);
  follow();
}
