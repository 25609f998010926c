import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type CalendarEntry } from '@/platform/calendar';

const MINUTE = 60_000;

/** A session as the patient's own calendar shows it. Nothing where the record gives no time. */
export function sessionEntry(appointment: AppointmentRecord): CalendarEntry | undefined {
  const start = sessionStart(appointment);
  const { duration, consultant } = appointment;
  if (start === undefined || !duration) return undefined;
  const title = [strings.appointmentWith, consultant?.name, strings.throughHalvio].filter(Boolean).join(' ');
  return { title, start: new Date(start), end: new Date(start + duration * MINUTE) };
}
