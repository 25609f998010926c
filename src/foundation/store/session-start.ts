import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { readDate } from '@/foundation/text/written-date';
import { type AppointmentRecord } from './appointment-types';

dayjs.extend(customParseFormat);

const minutesOfDay = 24 * 60;

/** The day of an older record, which may be written "31/12/2024". */
export const dayOf = (date: AppointmentRecord['date']) => readDate(date ?? null);

type Timed = Pick<AppointmentRecord, 'dateV3' | 'startSlot' | 'start_time' | 'date'>;

function readStart({ dateV3, startSlot, start_time, date }: Timed) {
  const time = Number(start_time);
  // An instant session may have a slot that says nothing.
  if (time > minutesOfDay) return dayjs(time);
  if (dateV3 && startSlot != null) return dayjs(dateV3).add(startSlot, 'minute');
  if (start_time == null || start_time === '') return undefined;
  const day = dateV3 ? dayjs(dateV3) : dayOf(date);
  if (!Number.isNaN(time)) return day.add(time, 'minute');
  return dayjs(`${day.format('YYYY-MM-DD')} ${start_time}`, 'YYYY-MM-DD hh:mm A');
}

/** When the session starts, in milliseconds since 1970. Nothing where the record doesn't say. */
export function sessionStart(appointment: Timed): number | undefined {
  const start = readStart(appointment);
  return start?.isValid() ? start.valueOf() : undefined;
}
