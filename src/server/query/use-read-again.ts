import { type QueryKey } from '@tanstack/react-query';
import { useLookAgain } from '@/foundation/navigation/hooks';
import { FRESH, queryClient } from './query-client';

/**
 * Reads again what a screen shows when the patient comes back to it, unless that was done just now. It
 * compares times, since a phone that has slept would still call the entry fresh.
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
