import { useUserId } from '@/foundation/here';
import { useGetMoodRecords } from '@/server/mood';
import { addDays, startOfDay, useToday } from '@/shared/calendar/days';

/** The moods of the last seven days, newest first. Nothing is known of them until `isKnown`. */
export function useWeekOfMoods() {
  const today = useToday();
  const end = addDays(today, 1).getTime() - 1;
  const isPatient = Boolean(useUserId());
  const { data, isError, isPaused } = useGetMoodRecords(addDays(today, -6).getTime(), end, 'DESC');
  const midnight = startOfDay(today).getTime();
  return {
    isKnown: data !== undefined,
    /** A guest's records are never asked for. */
    isComing: isPatient && !data && !isError && !isPaused,
    week: data ?? [],
    /** The latest record of today. */
    mood: data?.find(({ date }) => date >= midnight && date <= end),
  };
}
