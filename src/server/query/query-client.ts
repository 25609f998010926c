import { hashKey, MutationCache, QueryClient, type QueryKey } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { isPhoneApp } from '@/platform/device';
import { isTimeOut } from '@/server/client/time-limits';
import { InternalServerError, NetworkError, RequestError, TimeOutError } from '@/server/failures/errors';
import { isPassing } from '@/server/failures/reply-of';
import { queryKey } from './query-key';

declare module '@tanstack/react-query' {
  interface Register {
    /** `persist: false` keeps an entry out of local storage: a secret, or one that ends with its screen. */
    queryMeta: { persist?: false };
  }
}

/** The `meta` of replies that a shared browser must not store. Phones store them encrypted. */
export const privateReply = isPhoneApp ? undefined : ({ persist: false } as const);

/** Milliseconds for which a reply is kept. */
export const FOURTEEN_DAYS = 1209600000;

/** A reply is fresh for this long: the parts of a screen that ask for the same thing share one request. */
export const FRESH = 30_000;

/** A refusal stays a refusal. Only failures that may pass by themselves are tried again. */
function mayPass(failure: Error) {
  // Plain errors mean that the app found something missing in a reply. The next reply would be the same.
  if (failure.constructor === Error || failure instanceof TimeOutError || isTimeOut(failure)) return false;
  if (failure instanceof RequestError) {
    return failure instanceof NetworkError || failure instanceof InternalServerError;
  }
  const status = isAxiosError(failure) ? failure.response?.status : undefined;
  return status === undefined || isPassing(status);
}

/**
 * The cache of everything from the servers. It imports no screen and no request, so that every layer above
 * can use it.
 */
export const queryClient: QueryClient = new QueryClient({
  defaultOptions: {
    queries: {
      gcTime: FOURTEEN_DAYS,
      staleTime: FRESH,
      retry: (failures, failure) => failures < 3 && mayPass(failure),
      retryDelay: (attempt) => Math.min(500 * 2 ** attempt, 8000),
      refetchOnWindowFocus: false,
      queryKeyHashFn: (key) => hashKey(queryKey(...key)),
    },
    // Without a connection a write fails at once. If it waited, it would happen when nobody expects it.
    mutations: { networkMode: 'always' },
  },
  mutationCache: new MutationCache({
    // A write may change any reply. Nothing loads at once, but the next screen that opens asks again.
    onSuccess: () => queryClient.invalidateQueries({ refetchType: 'none' }),
  }),
});

/** Drops what is loaded under the key and loads it again from the first page. */
export const reloadFromStart = (key: QueryKey) =>
  queryClient.resetQueries({ queryKey: queryKey(...key), exact: true });
