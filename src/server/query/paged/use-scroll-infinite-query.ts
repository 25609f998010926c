import { type AxiosRequestConfig } from 'axios';
import { http } from '@/server/client';
import { type QueryBehaviour } from '../behaviour';
import { fetcher as fetchBody } from '../fetcher';
import { dependedParts } from '../query-key';
import { type PageEnvelope, withPage } from './page-envelope';
import { type PagedQuery, usePagedQuery } from './use-paged-query';

type FetcherForm<Item, Shown> = {
  name: string;
  /** The path that is read when no `fetcher` is given. */
  url?: string;
  dependedKey?: unknown;
  fetcher?: (page: number) => Promise<PageEnvelope<Item>>;
  options?: QueryBehaviour;
  shape?: (item: Item) => Shown;
};

type UrlForm<Item, Shown> = {
  name?: undefined;
  url: string;
  dependedKey?: unknown;
  dependedParams?: readonly unknown[];
  limit?: number;
  enabled?: boolean;
  options?: QueryBehaviour;
  config?: AxiosRequestConfig;
  shape?: (item: Item) => Shown;
};

function fetcherSource<Item, Shown>(source: FetcherForm<Item, Shown>): PagedQuery<Item, Shown> {
  const { name, url, dependedKey, fetcher, options, shape } = source;
  return {
    ...options,
    shape,
    queryKey: [name, dependedKey],
    loadPage: async (page) =>
      fetcher ? fetcher(page) : (await http.get<PageEnvelope<Item>>(withPage(`/${url}`, page, 10))).data,
    // A reply that doesn't say how many pages there are never ends the list.
    nextPage: ({ page, pageNumber, pageCount }, loaded) => {
      const last = typeof pageNumber === 'number' ? pageNumber : pageCount;
      return page !== undefined && last !== undefined && page >= last ? undefined : loaded + 1;
    },
  };
}

function urlSource<Item, Shown>(source: UrlForm<Item, Shown>): PagedQuery<Item, Shown> {
  const { url, dependedKey, dependedParams, limit, enabled, options, config, shape } = source;
  return {
    ...options,
    enabled,
    shape,
    queryKey: [dependedKey || url, dependedParts(dependedParams)],
    loadPage: (page) => fetchBody<PageEnvelope<Item>>(withPage(`/${url}`, page, limit || 10), config),
    // A reply that doesn't say how many pages there are was the only one.
    nextPage: ({ page, pageCount }, loaded) =>
      page && pageCount && page < pageCount ? loaded + 1 : undefined,
  };
}

/**
 * A list in pages, either from a request function (give a `name`) or from a path (give none). The two end
 * differently: see `nextPage` of each.
 */
export function useScrollInfiniteQuery<Item, Shown = Item>(
  source: FetcherForm<Item, Shown> | UrlForm<Item, Shown>,
) {
  return usePagedQuery<Item, Shown>(source.name === undefined ? urlSource(source) : fetcherSource(source));
}
