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

const AN_HOUR = 3_600_000;

interface Reply {
  data: unknown;
  dataUpdatedAt: number;
  refetch: (options: { cancelRefetch: boolean }) => unknown;
}

/**
 * Reads free times again when the patient comes back to them after an hour or more. Some have passed by then,
 * for a screen can stay open on a phone that sleeps overnight.
 */
export const useFreshTimes = ({ data, dataUpdatedAt, refetch }: Reply) =>
  useLookAgain(() => {
    // The screen may be reading them already, since it has just opened.
    if (data && Date.now() - dataUpdatedAt > AN_HOUR) void refetch({ cancelRefetch: false });
  });
