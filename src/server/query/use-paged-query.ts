import {
  type InfiniteData,
  type QueryKey,
  type FetchInfiniteQueryOptions,
  onlineManager,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { useCallback } from 'react';
import {
  type QueryBehaviour,
  withValue,
  earlyBehaviour,
  refusedOnScreen,
  useErrorCallback,
} from './behaviour';
import { extendResult } from './extend-result';
import { joinPages, pageAfter, type PageEnvelope, withNumbers } from './page-envelope';
import { queryClient, reloadFromStart } from './query-client';
import { queryKey as settledKey } from './query-key';

type PagedQuery<Item, Shown = Item> = QueryBehaviour & {
  queryKey: QueryKey;
  loadPage: (page: number) => Promise<PageEnvelope<Item>>;
  /**
   * The page to ask for after the last one of `loaded`, or nothing at the end of the list; by `pageCount` if left
   * out.
   */
  nextPage?: (last: PageEnvelope<Item>, loaded: number) => number | undefined;
  /** Makes the value that a row shows, so that rows format nothing. */
  shape?: (item: Item) => Shown;
};

const unchanged = <Item, Shown>(item: Item) => item as unknown as Shown;

/** The paged list that every paged accessor builds on; `data` is the records of all loaded pages. */
export function usePagedQuery<Item, Shown = Item>(query: PagedQuery<Item, Shown>) {
  const { loadPage, nextPage = pageAfter('pageCount'), shape = unchanged<Item, Shown>, ...options } = query;
  const select = useCallback(
    (loaded: InfiniteData<PageEnvelope<Item>, number>) => joinPages(loaded.pages, shape),
    [shape],
  );
  const result = usePages({
    ...options,
    loadPage: async (page: number) => withNumbers(await withValue(loadPage(page))),
    firstPlace: 1,
    nextPlace: nextPage,
    select,
  });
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
  });
}

export type PagedListResult<Shown> = ReturnType<typeof usePagedQuery<unknown, Shown>>;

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
    onRefetch: () => reloadFromStart(key),
    remove: () => queryClient.removeQueries({ queryKey: key, exact: true }),
  });
}
