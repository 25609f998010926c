import { useState } from 'react';
import { within } from '@/foundation/here';
import { useGetMoodCounterSummary } from '@/server/mood';
import { type RecordedMood } from './left-mood';

/** Milliseconds. On a bad connection the patient doesn't wait longer for the count. */
const PATIENCE = 5000;

/** Whether consultants and programs are recommended: for some moods, recorded on enough days. */
export function useRecommendationsDue(mood: RecordedMood | undefined) {
  const { data, isFetching, refetch } = useGetMoodCounterSummary(
    mood?.showRecommendations ? mood._id : undefined,
  );
  const isReached = (counter: number | undefined) =>
    Boolean(mood?.showRecommendations) && counter !== undefined && counter >= mood!.minDaysToAppear;
  // The count is read again after each change. What loads because of it must not start again each time.
  const [dueFor, setDueFor] = useState<string>();
  if (mood && mood._id !== dueFor && !isFetching && isReached(data?.counter)) setDueFor(mood._id);
  return {
    /** Days on which this mood was recorded. */
    counter: data?.counter,
    isDue: mood !== undefined && mood._id === dueFor,
    /** Waits for a count that is on its way. If it can't be read, nothing is recommended. */
    async ask() {
      if (!mood?.showRecommendations) return false;
      if (!isFetching) return isReached(data?.counter);
      try {
        const fresh = await within(PATIENCE, refetch({ cancelRefetch: false }));
        return !fresh.isError && isReached(fresh.data?.counter);
      } catch {
        return false;
      }
    },
  };
}
