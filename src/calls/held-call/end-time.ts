import dayjs from 'dayjs';
import '@/foundation/store/session-start';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { meridiem } from '@/foundation/store/format-appointment';
import { strings } from '@/foundation/strings';

type Ending = Pick<AppointmentRecord, 'isVelmorAppointment'> & { end_time?: number | string };

/** Milliseconds, also as their text. Anything up to 24 is no moment. */
const isMoment = (time: Ending['end_time']) => Number(time) > 24;

/** When the session ends, in milliseconds since 1970. A clock text such as "09:30 PM" means the next time it is that late. */
export function endOfSession({ end_time: time }: Ending): number | undefined {
  if (isMoment(time)) return Number(time);
  const clock = dayjs(String(time), 'hh:mm A');
  if (!clock.isValid()) return undefined;
  const now = dayjs(serverNow());
  const end = now.startOf('day').hour(clock.hour()).minute(clock.minute());
  // Late in the evening a session can end after midnight.
  return (now.diff(end, 'hour') >= 12 ? end.add(1, 'day') : end).valueOf();
}

/** Tells the patient when the session ends. Digits are Western in both languages. */
export function getEndMessage(appointment: Ending, isArabic: boolean): string {
  if (appointment.isVelmorAppointment) return strings.thisAppointmentInVelmor;
  const end = dayjs(endOfSession(appointment) ?? null);
  if (!end.isValid()) return '';
  const gap = isMoment(appointment.end_time) ? ' ' : '';
  return `${strings.yourAppointmentWillEndAt} ${end.format('hh:mm')}${gap}${meridiem(end, isArabic)}`;
}
