import { useClock } from '@/foundation/clock';
import { dayKey, startOfDay } from './days';

export function later(day: string, days: number) {
  const date = startOfDay(day);
  date.setDate(date.getDate() + days);
  return date;
}

/** Today, also for somebody who leaves the app open overnight. */
export const useToday = () => useClock((now) => dayKey(new Date(now)));
