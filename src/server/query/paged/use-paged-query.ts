import { type InfiniteData, type QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type QueryBehaviour, withValue } from '../behaviour';
import { extendResult } from '../extend-result';
import { joinPages, type PageEnvelope, withNumbers } from './page-envelope';
import { usePages } from './use-pages';

export type PagedQuery<Item, Shown = Item> = QueryBehaviour & {
  queryKey: QueryKey;
  loadPage: (page: number) => Promise<PageEnvelope<Item>>;
  /** The page to ask for after the last one of `loaded`, or nothing at the end of the list. */
  nextPage: (last: PageEnvelope<Item>, loaded: number) => number | undefined;
  /** Makes the value that a row shows, so that rows format nothing. */
  shape?: (item: Item) => Shown;
};

const unchanged = <Item, Shown>(item: Item) => item as unknown as Shown;

/** The paged list that every paged accessor builds on; `data` is the records of all loaded pages. */
export function usePagedQuery<Item, Shown = Item>(query: PagedQuery<Item, Shown>) {
  const { loadPage, nextPage, shape = unchanged<Item, Shown>, ...options } = query;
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
