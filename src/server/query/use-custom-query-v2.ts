import { type AxiosRequestConfig } from 'axios';
import { type QueryBehaviour } from './behaviour';
import { extendResult } from './extend-result';
import { fetcher } from './fetcher';
import { useServerQuery } from './use-server-query';

type FiniteSource = {
  url: string;
  queryKey?: readonly unknown[];
  enabled?: boolean;
  options?: QueryBehaviour;
  headers?: AxiosRequestConfig['headers'];
};

const nothing = () => {};

/** A list that comes whole in one reply, with the fields of a paged one so that a list can show either. */
export function useCustomQueryV2<Body = unknown>(source: FiniteSource) {
  const { url, queryKey, enabled, options, headers } = source;
  const key = queryKey?.length ? queryKey : [url];
  const result = useServerQuery<Body>({
    enabled,
    refetchOnReconnect: 'always',
    ...options,
    queryKey: key,
    queryFn: () => fetcher<Body>(url, { headers }),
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
