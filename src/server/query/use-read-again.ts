import { type QueryKey } from '@tanstack/react-query';
import { useLookAgain } from '@/foundation/navigation/hooks';
import { FRESH, queryClient } from './query-client';

/**
 * Reads what a screen shows once more when it is looked at again, unless that has just been done: it stays as it is
 * while the patient is somewhere else. A phone that has slept meanwhile would still take it for fresh, so its age is
 * asked.
 */
export const useReadAgain = (queryKey: QueryKey) =>
  useLookAgain(
    () =>
      void queryClient.refetchQueries({
        queryKey,
        fetchStatus: 'idle',
        predicate: (query) => query.isStaleByTime(FRESH),
      }),
  );
