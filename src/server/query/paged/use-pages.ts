import {
  type FetchInfiniteQueryOptions,
  type InfiniteData,
  onlineManager,
  type QueryKey,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { earlyBehaviour, refusedOnScreen } from '../ask-early';
import { type QueryBehaviour, withValue } from '../behaviour';
import { extendResult } from '../extend-result';
import { queryClient } from '../query-client';
import { queryKey as settledKey } from '../query-key';
import { useErrorCallback } from '../use-error-callback';
import { startAnew } from './start-anew';

type Pages<Page, Place, Joined> = QueryBehaviour & {
  queryKey: QueryKey;
  loadPage: (place: Place) => Promise<Page>;
  /** What the first page is asked for with: a number, or what the server needs instead. */
  firstPlace: Place;
  /** The same for the page after the last one of `loaded`, or nothing at the end of the list. */
  nextPlace: (last: Page, loaded: number) => Place | undefined;
  /** Hand over the same function each time: pages are then joined when they change, not whenever a screen is drawn. */
  select: (loaded: InfiniteData<Page, Place>) => Joined;
};

function isLoadingNextPage(key: QueryKey) {
  const state = queryClient.getQueryState(key);
  return state?.fetchStatus === 'fetching' && state.fetchMeta?.fetchMore?.direction === 'forward';
}

const firstPageOnly = <Page, Place>(loaded?: InfiniteData<Page, Place>) =>
  loaded && { pages: loaded.pages.slice(0, 1), pageParams: loaded.pageParams.slice(0, 1) };

/** A list in pages, however the server wants to be asked for the next one. */
export function usePages<Page, Place, Joined>(query: Pages<Page, Place, Joined>) {
  const { queryKey, loadPage, firstPlace, nextPlace, onError, ...options } = query;
  const key = settledKey(...queryKey);
  const load = ({ pageParam }: { pageParam?: unknown }) => withValue(loadPage(pageParam as Place));
  const source: FetchInfiniteQueryOptions<Page, Error, Page, QueryKey, Place> = {
    queryKey: key,
    queryFn: load,
    initialPageParam: firstPlace,
    getNextPageParam: (last, loaded) => nextPlace(last, loaded.length),
  };
  const early = earlyBehaviour(key, options);
  if (early) {
    void queryClient.prefetchInfiniteQuery({ ...early, ...source, queryFn: refusedOnScreen(key, load) });
  }
  const result = useInfiniteQuery<Page, Error, Joined, QueryKey, Place>(
    { refetchOnReconnect: 'always', ...options, ...source },
    queryClient,
  );
  useErrorCallback(result, onError);
  return extendResult(result, {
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
    /** Reads the list again from its first page, which stays meanwhile and when that fails. */
    refresh: async () => {
      // Without a connection nothing would come in place of the other pages.
      if (onlineManager.isOnline()) queryClient.setQueryData(key, firstPageOnly);
      await result.refetch();
    },
    onRefetch: () => startAnew(key),
    remove: () => queryClient.removeQueries({ queryKey: key, exact: true }),
  });
}
