import { useGetMoodRecords } from '@/server/mood';
import { startOfDay } from '@/shared/calendar/days';
import { later, useToday } from '@/shared/calendar/use-today';

/** What the patient has recorded today. Nothing is known of it until `isKnown`. */
export function useTodaysMood() {
  const today = useToday();
  const start = startOfDay(today).getTime();
  const end = later(today, 1).getTime() - 1;
  // The seven days that the mood's own pages show too.
  const { data } = useGetMoodRecords(later(today, -6).getTime(), end, 'DESC');
  return {
    isKnown: data !== undefined,
    mood: data?.find(({ date }) => date > start && date < end),
  };
}
