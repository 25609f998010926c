import { calendarLocale } from '@/foundation/calendar';

export type CalendarDay = {
  /** Of the month. */
  day: number;
  /** "YYYY-MM-DD" */
  dateString: string;
  /** For those who hear it: "23 December". */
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

/** A month as the weeks of a calendar, Sunday first. The days of its neighbours stay empty. */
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
