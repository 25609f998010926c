import { type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type QueryBehaviour, withValue } from '../behaviour';
import { extendResult } from '../extend-result';
import { queryClient } from '../query-client';
import { queryKey as settledKey } from '../query-key';
import { useErrorCallback } from '../use-error-callback';
import { joinPages, type PageEnvelope, withNumbers } from './page-envelope';
import { startAnew } from './start-anew';

export type PagedQuery<Item, Shown = Item> = QueryBehaviour & {
  queryKey: QueryKey;
  loadPage: (page: number) => Promise<PageEnvelope<Item>>;
  /** The page to ask for after the last one of `loaded`, or nothing at the end of the list. */
  nextPage: (last: PageEnvelope<Item>, loaded: number) => number | undefined;
  /** Makes the value that a row shows, so that rows format nothing. */
  shape?: (item: Item) => Shown;
};

const unchanged = <Item, Shown>(item: Item) => item as unknown as Shown;

function isLoadingNextPage(key: QueryKey) {
  const state = queryClient.getQueryState(key);
  return state?.fetchStatus === 'fetching' && state.fetchMeta?.fetchMore?.direction === 'forward';
}

/** The paged list that every paged accessor builds on; `data` is the records of all loaded pages. */
export function usePagedQuery<Item, Shown = Item>(query: PagedQuery<Item, Shown>) {
  const { queryKey, loadPage, nextPage, shape = unchanged<Item, Shown>, onError, ...options } = query;
  const key = settledKey(...queryKey);
  // The same function, so that the pages are joined when they change and not whenever the screen is drawn.
  const select = useCallback(
    (loaded: InfiniteData<PageEnvelope<Item>, number>) => joinPages(loaded.pages, shape),
    [shape],
  );
  const result = useInfiniteQuery(
    {
      refetchOnReconnect: 'always',
      ...options,
      queryKey: key,
      queryFn: async ({ pageParam }) => withNumbers(await withValue(loadPage(pageParam))),
      initialPageParam: 1,
      getNextPageParam: (last, loaded) => nextPage(last, loaded.length),
      select,
    },
    queryClient,
  );
  useErrorCallback(result, onError);
  return extendResult(result, {
    get data() {
      return result.data?.items;
    },
    get totalCount() {
      return result.data?.totalCount;
    },
    get firstPage() {
      return result.data?.firstPage;
    },
    get lastPage() {
      return result.data?.lastPage;
    },
    get isLoading() {
      return result.isPending;
    },
    isIdle: query.enabled === false,
    /** Lists report their end many times over; one request answers them all. */
    fetchNextPage: async () => {
      if (isLoadingNextPage(key)) return;
      // A reload that was cut short would leave the old pages beside the new one. The next page waits for its end.
      const { data, fetchStatus } = queryClient.getQueryState(key) ?? {};
      const isReloading = data !== undefined && fetchStatus !== 'idle';
      await result.fetchNextPage({ cancelRefetch: false });
      if (isReloading && !isLoadingNextPage(key)) await result.fetchNextPage();
    },
    onRefetch: () => startAnew(key),
    remove: () => queryClient.removeQueries({ queryKey: key, exact: true }),
  });
}

export type PagedListResult<Shown> = ReturnType<typeof usePagedQuery<unknown, Shown>>;
