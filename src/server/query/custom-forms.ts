/**
 * Short forms of `useServerQuery`, `usePagedQuery` and `useServerMutation` for callers that have only an
 * address, such as the list controller. Accessors write out their key and request instead.
 */
import { type AxiosRequestConfig } from 'axios';
import { http } from '@/server/client';
import { type QueryBehaviour } from './behaviour';
import { extendResult } from './extend-result';
import { fetcher, withPage } from './fetcher';
import { type PageEnvelope } from './page-envelope';
import { usePagedQuery } from './use-paged-query';
import { useServerMutation } from './use-server-mutation';
import { type ServerQuery, useServerQuery } from './use-server-query';

/** The values that an address depends on, as one part of its key. Without any it is an empty list. */
const dependedParts = (parameters: readonly unknown[] = []) =>
  parameters.length ? Object.fromEntries(parameters.map((value, at) => [at, value ?? null])) : [];

type CustomQuery<Body, Shown> = {
  url: string;
  /** Further values that the reply depends on; each combination is an entry of its own. */
  dependedParams?: readonly unknown[];
  /** The name of the entry, if it isn't the address. */
  dependedKey?: unknown;
  enabled?: boolean;
  option?: Omit<ServerQuery<Body, Shown>, 'queryKey' | 'queryFn'>;
  config?: AxiosRequestConfig;
};

/**
 * Reads one address; its data is the reply's body.
 * @deprecated Nothing uses it; take `useServerQuery`.
 */
export const useCustomQuery = <Body, Shown = Body>(query: CustomQuery<Body, Shown>) =>
  useServerQuery<Body, Shown>({
    enabled: query.enabled,
    ...query.option,
    queryKey: [query.dependedKey || query.url, dependedParts(query.dependedParams)],
    queryFn: () => fetcher<Body>(query.url, query.config),
  });

type CustomMutation<Input, Reply> = {
  /** The mutation's name, which `api` may use as its address. */
  url: string;
  api: (request: { url: string; inputs: Input }) => Promise<Reply>;
  /** 0 for all that creates, pays, reports or deletes: the server may have done it and its reply got lost. */
  retryCount?: number;
};

/** @deprecated Nothing uses it; take `useServerMutation`. */
export const useCustomMutation = <Input = void, Reply = unknown>(mutation: CustomMutation<Input, Reply>) =>
  useServerMutation<Input, Reply>({
    mutationKey: [mutation.url],
    mutationFn: (inputs) => mutation.api({ url: mutation.url, inputs }),
    repeats: mutation.retryCount ?? 3,
  });

type FetcherForm<Item, Shown> = {
  name: string;
  /** The address that is read when no `fetcher` is given. */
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

/**
 * A list in pages, either from a request function (with a `name`) or from an address (without one).
 * @deprecated Nothing uses it; take `usePagedQuery`.
 */
export function useScrollInfiniteQuery<Item, Shown = Item>(
  source: FetcherForm<Item, Shown> | UrlForm<Item, Shown>,
) {
  const { url, dependedKey, options, shape } = source;
  return usePagedQuery<Item, Shown>(
    source.name === undefined
      ? {
          ...options,
          enabled: source.enabled,
          shape,
          queryKey: [dependedKey || url, dependedParts(source.dependedParams)],
          loadPage: (page) =>
            fetcher<PageEnvelope<Item>>(withPage(source.url, page, source.limit || 10), source.config),
          // If the reply doesn't say how many pages there are, this was the only one.
          nextPage: ({ page, pageCount }, loaded) =>
            page && pageCount && page < pageCount ? loaded + 1 : undefined,
        }
      : {
          ...options,
          shape,
          queryKey: [source.name, dependedKey],
          loadPage: async (page) =>
            source.fetcher
              ? source.fetcher(page)
              : (await http.get<PageEnvelope<Item>>(withPage(url ?? '', page, 10))).data,
          // If replies don't say how many pages there are, the list never ends.
          nextPage: ({ page, pageNumber, pageCount }, loaded) => {
            const last = typeof pageNumber === 'number' ? pageNumber : pageCount;
            return page !== undefined && last !== undefined && page >= last ? undefined : loaded + 1;
          },
        },
  );
}

type ListSource = {
  url: string;
  queryKey?: readonly unknown[];
  enabled?: boolean;
  options?: QueryBehaviour;
  headers?: AxiosRequestConfig['headers'];
};

const keyOfSource = ({ url, queryKey }: ListSource) => (queryKey?.length ? queryKey : [url]);
const nothing = () => {};

/**
 * A list that comes in one reply, with the fields of a paged one, so that lists can show both.
 * @deprecated Nothing uses it; take `useServerQuery`.
 */
export function useCustomQueryV2<Body = unknown>(source: ListSource) {
  const result = useServerQuery<Body>({
    enabled: source.enabled,
    refetchOnReconnect: 'always',
    ...source.options,
    queryKey: keyOfSource(source),
    queryFn: () => fetcher<Body>(source.url, { headers: source.headers }),
  });
  return extendResult(result, {
    get totalCount() {
      return Array.isArray(result.data) ? result.data.length : undefined;
    },
    total: undefined,
    hasNextPage: false,
    isFetchingNextPage: false,
    fetchNextPage: nothing,
    onEndReached: nothing,
  });
}

/**
 * A list in pages: the records of all pages, and the other fields of the first page.
 * @deprecated Nothing uses it; take `usePagedQuery`.
 */
export function useCustomInfiniteQuery<Item>(source: ListSource & { limit?: number; ignoreLimit?: boolean }) {
  const { url, enabled = true, limit, ignoreLimit, options, headers } = source;
  const result = usePagedQuery<Item>({
    enabled,
    ...options,
    queryKey: keyOfSource(source),
    loadPage: (page) =>
      fetcher<PageEnvelope<Item>>(withPage(url, page, ignoreLimit ? undefined : limit || 10), { headers }),
    nextPage: ({ page, pageCount }, loaded) => (enabled && page !== pageCount ? loaded + 1 : undefined),
  });
  // Read here and not in the handler, so that the list gets a new handler when one of them changes.
  const { firstPage, data, isLoading, hasNextPage, isRefetching } = result;
  const extended = extendResult(result, {
    total: firstPage?.total,
    totals: firstPage?.totals,
    onEndReached: () => {
      if (data?.length && !isLoading && hasNextPage && !isRefetching) result.fetchNextPage();
    },
  });
  return extendResult({ ...firstPage } as object, extended);
}
