import { choices } from '../pictures/chance';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
const HALF = 30 * MINUTE;
/** Riyadh is three hours ahead of UTC all year. */
const RIYADH = 180;

/** Working hours in minutes of the day in Riyadh. */
type Shift = [from: number, to: number];
const SHIFTS: Shift[] = [
  [9 * 60, 13 * 60],
  [13 * 60, 17 * 60],
  [16 * 60, 20 * 60],
  [18 * 60, 23 * 60],
];
/** From Sunday to Thursday. Some also work at the weekend. */
const WEEKS = [
  [0, 1, 2, 3, 4],
  [0, 2, 4],
  [1, 3, 5],
  [0, 1, 3, 6],
  [2, 4, 5, 6],
];

/** A booked session: when it begins, and for how many minutes. */
export type Booked = { consultant: string; start: number; minutes: number };
export type Slot = { start: number; end: number };

export const startOfDay = (moment: number) => Math.floor(moment / DAY) * DAY;

/** So that tests find the same free times at any hour: all day long, from tomorrow on. */
const STEADY = process.env.FREE_TIMES === 'steady';
/** Were it read anew, a time that is chosen before midnight couldn't be booked after it. */
const TOMORROW = new Date().setHours(24, 0, 0, 0);
/** Then a calendar that shows one month at a time would open on one without free times. */
export const isMonthOver = STEADY && new Date(TOMORROW).getDate() === 1;

/** By the clock of the tests, not of the server: else the first day would have a single time in some zones. */
function isSteadilyFree(start: number) {
  const hour = new Date(start).getHours();
  return start >= TOMORROW && hour >= 9 && hour < 23;
}

const halfHours = (start: number, count: number) =>
  Array.from({ length: count }, (_, at) => ({ start: start + at * HALF, end: start + (at + 1) * HALF }));

/** The free times on a day of the server, without the sessions of other patients. */
function openTimes(consultant: string, day: number): Slot[] {
  if (STEADY) return halfHours(day, 48).filter(({ start }) => isSteadilyFree(start));
  const { oneOf, isTrue } = choices(`hours ${consultant}`);
  const shifts = [oneOf(SHIFTS), ...(isTrue(0.4) ? [oneOf(SHIFTS)] : [])];
  if (!oneOf(WEEKS).includes(new Date(day).getUTCDay())) return [];
  const others = choices(`sessions ${consultant} ${day}`);
  const hours = [...new Set(shifts)].toSorted(([a], [b]) => a - b);
  return hours.flatMap(([from, to]) =>
    halfHours(day + (from - RIYADH) * MINUTE, (to - from) / 30).filter(() => others.isTrue(0.7)),
  );
}

/** Neighbouring times become one. */
function joined(times: Slot[]) {
  const whole: Slot[] = [];
  for (const { start, end } of times) {
    const last = whole.at(-1);
    if (last && start <= last.end) last.end = Math.max(last.end, end);
    else whole.push({ start, end });
  }
  return whole;
}

/** The slots of one length that a patient can still book on a day of the server. */
export function slotsOf(consultant: string, day: number, minutes: number, booked: Booked[]): Slot[] {
  const length = minutes * MINUTE;
  const earliest = STEADY ? 0 : Date.now();
  const taken = booked.filter((session) => session.consultant === consultant);
  return joined(openTimes(consultant, day)).flatMap(({ start, end }) => {
    const slots: Slot[] = [];
    for (let from = start; from + length <= end;) {
      const clash = taken.find((one) => one.start < from + length && one.start + one.minutes * MINUTE > from);
      if (clash) from = clash.start + clash.minutes * MINUTE;
      else {
        if (from > earliest) slots.push({ start: from, end: from + length });
        from += length;
      }
    }
    return slots;
  });
}

/** Slots between two moments, day by day, as many as are asked for. */
export function* slotsBetween(
  consultant: string,
  [from, to]: [number, number],
  minutes: number,
  booked: Booked[],
) {
  for (let day = startOfDay(from); day <= to; day += DAY) {
    for (const slot of slotsOf(consultant, day, minutes, booked)) {
      if (slot.start >= from && slot.start < to) yield slot;
    }
  }
}

/** How far ahead consultants can be booked. */
export const BOOKABLE = 60 * DAY;
