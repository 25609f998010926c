import { isStaging } from '@/foundation/constants';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { sessionStart } from '@/server/appointments';

/** Before a session and after it, in milliseconds: 12 hours, or 5 seconds for those who try it out. */
const MARGIN = isStaging ? 5000 : 43_200_000;

/** Whether a closed chat has more to tell than that its session is over: when it opens, or the way to another one. */
export function leadsOn({ status, consultant }: AppointmentRecord, isVerified: boolean) {
  if (status === 'pending') return true;
  const countries = consultant?.workCountries;
  return !countries || countries.includes('SA') || !isVerified;
}

/** From when on the patient may write in the chat of a session: 0 for at once, Infinity for not any more. */
export function chatOpensAt(appointment: AppointmentRecord, now = serverNow()): number {
  const { type, status, isFollowUp, end_time, isConsultantPermitChat, consultantSentMessage } = appointment;
  if (type === 'instant' && status === 'pending') return 0;
  const isOver = status === 'completed' && !isFollowUp && end_time !== undefined && now > end_time + MARGIN;
  const isOff = status === 'transferred' || status === 'cancelled';
  if ((isOver || isOff) && !isConsultantPermitChat) return Infinity;
  if (status !== 'pending' || consultantSentMessage) return 0;
  return (sessionStart(appointment) ?? Infinity) - MARGIN;
}
