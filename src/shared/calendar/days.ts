import { calendarLocale } from '@/foundation/calendar';
import { useClock } from '@/foundation/clock';

export type CalendarDay = {
  /** The day of the month. */
  day: number;
  /** "YYYY-MM-DD" */
  dateString: string;
  /** For screen readers: "23 December". */
  label: string;
};

const two = (number: number) => String(number).padStart(2, '0');

/** The day that a moment falls on here: "2026-12-23", whatever the language. */
export const dayKey = (moment: Date) =>
  [moment.getFullYear(), two(moment.getMonth() + 1), two(moment.getDate())].join('-');

/** A day's first moment here. */
export function startOfDay(key: string) {
  const [year = 1970, month = 1, day = 1] = key.split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** A month as the weeks of a calendar, Sunday first. Days of other months stay empty. */
export function weeksOf(month: Date): (CalendarDay | undefined)[][] {
  const { monthNames } = calendarLocale();
  const before = new Date(month.getFullYear(), month.getMonth(), 1).getDay();
  const length = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = week * 7 + weekday - before + 1;
      if (day < 1 || day > length) return undefined;
      const dateString = dayKey(new Date(month.getFullYear(), month.getMonth(), day));
      return { day, dateString, label: `${day} ${monthNames[month.getMonth()]}` };
    }),
  );
}

const asText = (year: number, month: number, day: number) =>
  new Date(Date.UTC(year, month, day)).toISOString().replace('.000Z', 'Z');

/**
 * The first and last day of the month here, in the form that the service takes. By UTC, the month before
 * would go on for the first hours of a new one.
 */
export const monthBounds = (moment = new Date()) => {
  const [year, month] = [moment.getFullYear(), moment.getMonth()];
  return { start: asText(year, month, 1), end: asText(year, month + 1, 0) };
};

export function addDays(day: string, days: number) {
  const date = startOfDay(day);
  date.setDate(date.getDate() + days);
  return date;
}

/** Today. It changes at midnight, even if the app stays open. */
export const useToday = () => useClock((now) => dayKey(new Date(now)));
