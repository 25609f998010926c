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
   * The page to ask for after the last one of `loaded`, or nothing at the end of the list. If missing,
   * `pageCount` decides.
   */
  nextPage?: (last: PageEnvelope<Item>, loaded: number) => number | undefined;
  /** Makes the value that a row shows, so that rows format nothing. */
  shape?: (item: Item) => Shown;
};

const unchanged = <Item, Shown>(item: Item) => item as unknown as Shown;

/** The query that all paged accessors build on. `data` has the records of all loaded pages. */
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
  /** What to ask for the first page with: a number, or whatever the server needs. */
  firstPlace: Place;
  /** The same for the page after the last one of `loaded`, or nothing at the end of the list. */
  nextPlace: (last: Page, loaded: number) => Place | undefined;
  /** Has to be the same function each time, or the pages are joined again at every drawing. */
  select: (loaded: InfiniteData<Page, Place>) => Joined;
};

function isLoadingNextPage(key: QueryKey) {
  const state = queryClient.getQueryState(key);
  return state?.fetchStatus === 'fetching' && state.fetchMeta?.fetchMore?.direction === 'forward';
}

const firstPageOnly = <Page, Place>(loaded?: InfiniteData<Page, Place>) =>
  loaded && { pages: loaded.pages.slice(0, 1), pageParams: loaded.pageParams.slice(0, 1) };

/** A list in pages, whatever the server needs to be asked for the next one. */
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
    /** Lists report their end many times. One request is enough. */
    fetchNextPage: async () => {
      if (isLoadingNextPage(key)) return;
      // The next page waits for a reload to end. Cutting it short would leave old pages beside the new one.
      const { data, fetchStatus } = queryClient.getQueryState(key) ?? {};
      const isReloading = data !== undefined && fetchStatus !== 'idle';
      await result.fetchNextPage({ cancelRefetch: false });
      if (isReloading && !isLoadingNextPage(key)) await result.fetchNextPage();
    },
    /** Reads the list again from its first page. That page stays meanwhile, and also if this fails. */
    refresh: async () => {
      // Without a connection nothing would replace the other pages, so they stay.
      if (onlineManager.isOnline()) queryClient.setQueryData(key, firstPageOnly);
      await result.refetch();
    },
    onRefetch: () => reloadFromStart(key),
    remove: () => queryClient.removeQueries({ queryKey: key, exact: true }),
  });
}
