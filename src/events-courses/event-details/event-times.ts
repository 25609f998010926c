import { type Dayjs } from 'dayjs';
import { serverNow } from '@/foundation/server-time';
import { strings } from '@/foundation/strings';
import { formatDate, readDate } from '@/foundation/text';
import { type EventRecord } from '@/server/events';

type Times = Pick<EventRecord, 'eventDate' | 'eventTime'>;

/** When an event begins, on the clock of this device. Nothing where it has no day or no time. */
export function startOf({ eventDate: { startDate }, eventTime: { startTime } }: Times): Dayjs | undefined {
  const start = startDate && startTime ? readDate(`${startDate} ${startTime}`) : undefined;
  return start?.isValid() ? start : undefined;
}

export function hasBegun(event: Times) {
  const start = startOf(event);
  return start !== undefined && start.valueOf() <= serverNow();
}

const period = (time: Dayjs) => (time.hour() < 12 ? strings.beforeNoon : strings.afterNoon);

/** "7:30 PM" for "19:30". */
function clockLabel(clock: string) {
  const time = readDate(`2000-01-01 ${clock}`);
  return clock && time.isValid() ? `${time.format('h:mm')} ${period(time)}` : '';
}

/** "from 7:30 PM to 9:00 PM", or without an end what is known. */
export function hoursLabel({ eventTime }: Times) {
  const [from, to] = [clockLabel(eventTime.startTime), clockLabel(eventTime.endTime)];
  return [from && `${strings.from} ${from}`, to && `${strings.to} ${to}`].filter(Boolean).join(' ');
}

/** "05 Jan 2027 07:30 PM". Recorded events have no day, and get no label. */
export function startLabel(event: Times) {
  const start = startOf(event);
  return start && `${formatDate(start, 'DD MMM YYYY')} ${start.format('hh:mm')} ${period(start)}`;
}
