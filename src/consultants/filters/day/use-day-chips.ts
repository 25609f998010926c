/*
 * Builds the day chips from a single date key that is kept in state and renewed shortly after
 * midnight. Every chip's date is counted from that key, so when the timer changes it, the host is
 * drawn again with all chips moved on together.
 */
import { useEffect, useState } from 'react';
import { dayKey, startOfDay } from '@/booking/calendar/days';
import { useRtl } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';

export type DayChip = {
  /** "YYYY-MM-DD" */
  day: string;
  /** Of the month. */
  number: number;
  /** "Today", "Thu" … */
  title: string;
  /** For those who hear it: "Thursday 24 December". */
  label: string;
};

const CHIPS = 5;

function later(day: string, days: number) {
  const date = startOfDay(day);
  // setDate carries over the end of a month: 30 January and 3 days give 2 February.
  date.setDate(date.getDate() + days);
  return date;
}

/** Today, also for somebody who leaves the app open overnight. */
function useToday() {
  const [today, setToday] = useState(() => dayKey(new Date()));
  useEffect(() => {
    const untilMidnight = later(today, 1).getTime() - Date.now();
    // The extra 100 ms land the timer after midnight. If it still read the old day, the state
    // would not change, the effect would not run again and no further timer would be set.
    const timer = setTimeout(() => setToday(dayKey(new Date())), Math.max(untilMidnight, 0) + 100);
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}

function titleOf(date: Date, distance: number, isArabic: boolean) {
  // English shows a short weekday from tomorrow on; Arabic names tomorrow, then gives whole
  // weekdays.
  if (distance === 0) return strings.today;
  if (!isArabic) return formatDate(date, 'ddd', 'en');
  return distance === 1 ? strings.tomorrow : formatDate(date, 'dddd', 'ar');
}

/** Today and the four days after it. */
export function useDayChips(): DayChip[] {
  const isArabic = useRtl();
  const today = useToday();
  return Array.from({ length: CHIPS }, (_, distance) => {
    const date = later(today, distance);
    return {
      day: dayKey(date),
      number: date.getDate(),
      title: titleOf(date, distance, isArabic),
      label: formatDate(date, 'dddd D MMMM', isArabic ? 'ar' : 'en'),
    };
  });
}
