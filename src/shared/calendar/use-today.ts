import { useEffect, useState } from 'react';
import { dayKey, startOfDay } from './days';

export function later(day: string, days: number) {
  const date = startOfDay(day);
  date.setDate(date.getDate() + days);
  return date;
}

/** Today, also for somebody who leaves the app open overnight. */
export function useToday() {
  const [today, setToday] = useState(() => dayKey(new Date()));
  useEffect(() => {
    const untilMidnight = later(today, 1).getTime() - Date.now();
    const timer = setTimeout(() => setToday(dayKey(new Date())), Math.max(untilMidnight, 0) + 100);
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}
