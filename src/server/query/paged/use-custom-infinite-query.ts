import { type AxiosRequestConfig } from 'axios';
import { type QueryBehaviour } from '../behaviour';
import { extendResult } from '../extend-result';
import { fetcher } from '../fetcher';
import { type PageEnvelope, withPage } from './page-envelope';
import { usePagedQuery } from './use-paged-query';

type PagedSource = {
  url: string;
  queryKey?: readonly unknown[];
  enabled?: boolean;
  limit?: number;
  /** The path takes no limit. */
  ignoreLimit?: boolean;
  options?: QueryBehaviour;
  headers?: AxiosRequestConfig['headers'];
};

/** The paged source of the list controller: the records of all pages beside the other fields of the first page. */
export function useCustomInfiniteQuery<Item>(source: PagedSource) {
  const { url, queryKey, enabled = true, limit, ignoreLimit, options, headers } = source;
  const result = usePagedQuery<Item>({
    enabled,
    ...options,
    queryKey: queryKey?.length ? queryKey : [url],
    loadPage: (page) =>
      fetcher<PageEnvelope<Item>>(withPage(url, page, ignoreLimit ? undefined : limit || 10), { headers }),
    nextPage: ({ page, pageCount }, loaded) => (enabled && page !== pageCount ? loaded + 1 : undefined),
  });
  // Read here and not in the handler, so that a change of any of them gives the list a new handler.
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
