import { type TimeWindow } from '@/server/consultants';
import { dayKey, startOfDay } from '@/shared/calendar/days';
import { convertScheduleToLocal, convertScheduleToServer } from '@/foundation/schedule';

/** Minutes after a day's midnight here. They run on past 1440, into the next day. */
export type TimeRange = [start: number, end: number];

const MINUTE = 60_000;
const STEP = 30;
const DAY = 1440;

/** A booking needs at least this long before it begins, on top of the server's own limit. */
const PREPARATION = 30;

/** What the sheet holds until the patient picks a time. */
export const idleRange: TimeRange = [0, STEP];

/** A window of one day here, as the server's days and minutes: two of its days wherever clocks don't show UTC. */
export function serverWindow(day: string, range: TimeRange): TimeWindow {
  const date = `${day}T00:00:00.000Z`;
  return Object.values(convertScheduleToServer([{ date, slots: [{ range }] }], true));
}

/** A day's whole window; what is left of it for today. */
export function windowOfDay(day: string, now = new Date()) {
  const isToday = day === dayKey(now);
  return serverWindow(day, [isToday ? now.getHours() * 60 + now.getMinutes() : 0, DAY]);
}

/** Where a window begins here: a profile that is opened from the list offers that time first. */
export function beginningOf([first]: TimeWindow) {
  const days = first
    ? convertScheduleToLocal([{ date: first.date, slots: first.slots.map(({ slot }) => ({ range: slot })) }])
    : {};
  const [day] = Object.entries(days);
  return day && { selectedDay: day[0], selectedSlot: day[1].slots[0]?.fromValue };
}

/** The first moment at which a session could begin; `limit` is the server's, in minutes. */
const firstMoment = (now: Date, limit: number) => new Date(now.getTime() + (limit + PREPARATION) * MINUTE);

/** The same as a half hour of a day. A day that lies ahead of it begins at midnight. */
export function earliestTime(day: string, now: Date, limit: number) {
  const minutes = (firstMoment(now, limit).getTime() - startOfDay(day).getTime()) / MINUTE;
  return Math.max(0, Math.ceil(minutes / STEP) * STEP);
}

/** The first day on which a session could begin: the next one when today's last half hour is too near. */
export function firstDay(now: Date, limit: number) {
  const day = dayKey(firstMoment(now, limit));
  const date = startOfDay(day);
  date.setMinutes(earliestTime(day, now, limit));
  return dayKey(date);
}
