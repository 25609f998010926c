import { type AxiosRequestConfig } from 'axios';
import { fetcher } from './fetcher';
import { dependedParts } from './query-key';
import { type ServerQuery, useServerQuery } from './use-server-query';

type CustomQuery<Body, Shown> = {
  url: string;
  /** Further values that the reply depends on; each combination is an entry of its own. */
  dependedParams?: readonly unknown[];
  /** The name of the entry where it isn't the path. */
  dependedKey?: unknown;
  enabled?: boolean;
  option?: Omit<ServerQuery<Body, Shown>, 'queryKey' | 'queryFn'>;
  config?: AxiosRequestConfig;
};

/** A query over one path; its data is the reply's body. */
export function useCustomQuery<Body, Shown = Body>(query: CustomQuery<Body, Shown>) {
  const { url, dependedParams, dependedKey, enabled, option, config } = query;
  return useServerQuery<Body, Shown>({
    enabled,
    ...option,
    queryKey: [dependedKey || url, dependedParts(dependedParams)],
    queryFn: () => fetcher<Body>(url, config),
  });
}
