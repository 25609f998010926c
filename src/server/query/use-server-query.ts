import { type QueryKey, useQuery } from '@tanstack/react-query';
import {
  type QueryBehaviour,
  withValue,
  earlyBehaviour,
  refusedOnScreen,
  useErrorCallback,
} from './behaviour';
import { extendResult } from './extend-result';
import { queryClient, reloadFromStart } from './query-client';
import { queryKey as settledKey } from './query-key';
export type ServerQuery<Reply, Shown = Reply> = QueryBehaviour & {
  queryKey: QueryKey;
  queryFn: () => Promise<Reply>;
  /** Shapes the cached reply for the screen. The cache keeps it as it came. */
  select?: (reply: Reply) => Shown;
  /** What is already known before the first request. */
  initialData?: () => Reply | undefined;
};

/**
 * The query that every accessor builds on. Beside the cache's own fields it gives `isIdle` (not enabled), `isLoading`
 * (no reply yet, also while the query must not run or waits for a connection) and `remove` (drops the entry).
 */
export function useServerQuery<Reply, Shown = Reply>(query: ServerQuery<Reply, Shown>) {
  const { queryKey, queryFn, onError, ...options } = query;
  const key = settledKey(...queryKey);
  const source = { queryKey: key, queryFn: () => withValue(queryFn()) };
  const early = earlyBehaviour(key, options);
  if (early) {
    void queryClient.prefetchQuery({ ...early, ...source, queryFn: refusedOnScreen(key, source.queryFn) });
  }
  const result = useQuery<Reply, Error, Shown>({ ...options, ...source }, queryClient);
  useErrorCallback(result, onError);
  return extendResult(result, {
    get isLoading() {
      return result.isPending;
    },
    isIdle: query.enabled === false,
    onRefetch: () => reloadFromStart(key),
    remove: () => queryClient.removeQueries({ queryKey: key, exact: true }),
  });
}
