import { strings } from '@/foundation/strings';
import { newUuid } from '@/platform/uuid';

const MINUTE = 60_000;
const DAY_MINUTES = 1440;

/** Minutes from the midnight of a day: [start, end]. */
export type MinuteRange = [start: number, end: number];

type ScheduleRange = {
  range: MinuteRange;
  /** Tells slots apart; a new one is made where it is missing. */
  utcId?: string;
  /** Where the session ends on the next day of the server: kept, and sent along with a booking. */
  complementaryDate?: string | null;
  complementaryRange?: MinuteRange | null;
};

export type ScheduleDay = {
  /** The midnight in UTC that names the day, whichever time zone its minutes are in. */
  date: string | Date;
  slots: ScheduleRange[];
};

type SlotMode = 'PREVIOUS_DAY' | 'PARTIAL_PREVIOUS_DAY' | 'SAME_DAY' | 'PARTIAL_NEXT_DAY' | 'NEXT_DAY';

/** A free slot of a consultant. */
export type ScheduleSlot = Omit<ScheduleRange, 'range' | 'utcId'> & {
  /** How it came to its day. */
  mode: SlotMode;
  slot: MinuteRange;
  /** The slot's identity; the two parts of a slot that was split at midnight share it. */
  rangeUtcId: string;
  /** "01:00 pm" */
  from: string;
  to: string;
  fromValue: number;
  toValue: number;
  /** The midnight in UTC that names the slot's day. */
  dateValue: string;
  /** Minutes from UTC to the clock that the slot goes by. The device may have another one when the patient pays. */
  offset?: number;
  isFree: true;
};

/** Days by "YYYY-MM-DD". Month calendars take it as the days to mark. */
export type LocalSchedule = Record<string, { date: string; marked: true; slots: ScheduleSlot[] }>;

const midnightOf = (date: string | Date) => Math.floor(new Date(date).getTime() / 86_400_000) * 86_400_000;

/** Minutes from UTC to the device's time at a moment: 180 in Riyadh. */
const offsetAt = (moment: number) => -new Date(moment).getTimezoneOffset();

/** The same for a moment that a clock on the wall shows: the first guess may lie beyond a change of the clocks. */
const offsetAtWallTime = (wallTime: number) => offsetAt(wallTime - offsetAt(wallTime) * MINUTE);

const markers = { en: ['am', 'pm'], ar: ['ص', 'م'] };

/** "01:00 pm" for 780. The word after it is that of the current language. */
export function timeOfDayText(minutes: number) {
  const hour = Math.floor(minutes / 60) % 24;
  const digits = [hour % 12 || 12, minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
  return `${digits} ${markers[strings.getLanguage()][hour < 12 ? 0 : 1]}`;
}

/** Where a shifted range falls: `days` from its own day, and whether it goes on past that day's midnight. */
function analyzeSlotMode([start, end]: MinuteRange) {
  const days = Math.floor(start / DAY_MINUTES);
  const slot: MinuteRange = [start - days * DAY_MINUTES, end - days * DAY_MINUTES];
  const isSplit = slot[1] > DAY_MINUTES;
  const whole = days < 0 ? 'PREVIOUS_DAY' : days > 0 ? 'NEXT_DAY' : 'SAME_DAY';
  const mode: SlotMode = isSplit ? (days < 0 ? 'PARTIAL_PREVIOUS_DAY' : 'PARTIAL_NEXT_DAY') : whole;
  return { days, slot, isSplit, mode };
}

function addSlotToLocalSchedule(
  schedule: LocalSchedule,
  dateValue: string,
  placed: Pick<ScheduleSlot, 'mode' | 'slot' | 'rangeUtcId' | 'offset'>,
) {
  const key = new Date(dateValue).toISOString().slice(0, 10);
  const [fromValue, toValue] = placed.slot;
  schedule[key] ??= { date: dateValue, marked: true, slots: [] };
  schedule[key].slots.push({
    ...placed,
    from: timeOfDayText(fromValue),
    to: timeOfDayText(toValue),
    fromValue,
    toValue,
    dateValue,
    isFree: true,
  });
}

const isRange = (range: unknown): range is MinuteRange =>
  Array.isArray(range) && range.length === 2 && range.every(Number.isFinite) && range[0] <= range[1];

/** Each slot moves by the offset of its own moment: a month can hold a change of the clocks. */
function convert(days: ScheduleDay[], offsetOf: (moment: number) => number, keepSecondPart: boolean) {
  const schedule: LocalSchedule = {};
  for (const { date, slots } of days) {
    const midnight = midnightOf(date);
    const dayAt = (distance: number) =>
      distance === 0 && typeof date === 'string'
        ? date
        : new Date(midnight + distance * DAY_MINUTES * MINUTE).toISOString();
    for (const { range, utcId = newUuid(), ...rest } of slots) {
      if (!isRange(range)) continue;
      const offset = offsetOf(midnight + range[0] * MINUTE);
      const { days: distance, slot, isSplit, mode } = analyzeSlotMode([range[0] + offset, range[1] + offset]);
      const placed = { ...rest, mode, rangeUtcId: utcId, offset };
      const first: MinuteRange = [slot[0], Math.min(slot[1], DAY_MINUTES)];
      addSlotToLocalSchedule(schedule, dayAt(distance), { ...placed, slot: first });
      if (!isSplit || !keepSecondPart) continue;
      const second: MinuteRange = [0, slot[1] - DAY_MINUTES];
      addSlotToLocalSchedule(schedule, dayAt(distance + 1), { ...placed, slot: second });
    }
  }
  return schedule;
}

/**
 * Days of the server, in UTC, as days of this device. A slot that crosses midnight stands on its first day and ends
 * there at minute 1440; with `keepSecondPart` the rest stands on the next day.
 */
export const convertScheduleToLocal = (days: ScheduleDay[], keepSecondPart = false): LocalSchedule =>
  convert(days, offsetAt, keepSecondPart);

/** The way back: days and minutes of this device as those of the server. */
export const convertScheduleToServer = (days: ScheduleDay[], keepSecondPart = false): LocalSchedule =>
  convert(days, (wallTime) => offsetAtWallTime(wallTime) * -1, keepSecondPart);

/** A chosen slot as a booking names it: the server's day and the minute of that day at which the session starts. */
export function slotInServerTime({
  dateValue,
  fromValue,
  toValue,
  offset,
}: Pick<ScheduleSlot, 'dateValue' | 'fromValue' | 'toValue' | 'offset'>): { date: string; slot: number } {
  const day = { date: dateValue, slots: [{ range: [fromValue, toValue] satisfies MinuteRange }] };
  const days = offset === undefined ? convertScheduleToServer([day]) : convert([day], () => -offset, false);
  const [first] = Object.values(days).flatMap(({ slots }) => slots);
  if (!first) throw new RangeError(`No slot of a day: ${fromValue} to ${toValue}`);
  return { date: first.dateValue, slot: first.fromValue };
}

/** A slot that was chosen in another time zone, by the clock that the device has now. */
export function slotHere<Slot extends ScheduleSlot>(slot: Slot): Slot {
  const { date, slot: start } = slotInServerTime(slot);
  if (slot.offset === undefined || slot.offset === offsetAt(midnightOf(date) + start * MINUTE)) return slot;
  const range: MinuteRange = [start, start + slot.toValue - slot.fromValue];
  const [here] = Object.values(convertScheduleToLocal([{ date, slots: [{ range }] }]));
  return { ...slot, ...here?.slots[0], rangeUtcId: slot.rangeUtcId };
}

/** The same schedule with its times worded in the current language. */
export const wordSchedule = (schedule: LocalSchedule): LocalSchedule =>
  Object.fromEntries(
    Object.entries(schedule).map(([key, day]) => [
      key,
      {
        ...day,
        slots: day.slots.map((slot) => ({
          ...slot,
          from: timeOfDayText(slot.fromValue),
          to: timeOfDayText(slot.toValue),
        })),
      },
    ]),
  );

/**
 * The days from one date-time to another and the one after, each at the first one's time of day.
 * @deprecated Nothing uses it; take `addDays` of `@/shared/calendar/days`.
 */
export function getDatesInRange(start: Date, end: Date): Date[] {
  const limit = new Date(end);
  limit.setDate(limit.getDate() + 1);
  const dates: Date[] = [];
  for (const date = new Date(start); date <= limit; date.setDate(date.getDate() + 1)) {
    dates.push(new Date(date));
  }
  return dates;
}
