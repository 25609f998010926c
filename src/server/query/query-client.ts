import { hashKey, MutationCache, QueryClient, type QueryKey } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { isPhoneApp } from '@/platform/device';
import { isTimeOut } from '@/server/client/time-limits';
import { InternalServerError, NetworkError, RequestError, TimeOutError } from '@/server/failures/errors';
import { queryKey } from './query-key';

declare module '@tanstack/react-query' {
  interface Register {
    /**
     * `persist: false` keeps an entry out of local storage: whatever holds a secret or lives as long as its screen.
     */
    queryMeta: { persist?: false };
  }
}

/**
 * The `meta` of a reply that a browser must not store, because others may use the same browser. Phones keep it,
 * encrypted.
 */
export const privateReply = isPhoneApp ? undefined : ({ persist: false } as const);

const FOURTEEN_DAYS = 1209600000;

/** A reply is fresh for this long: the parts of a screen that ask for the same thing share one request. */
export const FRESH = 30_000;

/** A refusal stays a refusal; only what may pass by itself is asked again. */
function mayPass(failure: Error) {
  // What the app itself found wanting in a reply comes as a plain error. Asked again, it would be the same reply.
  if (failure.constructor === Error || failure instanceof TimeOutError || isTimeOut(failure)) return false;
  if (failure instanceof RequestError) {
    return failure instanceof NetworkError || failure instanceof InternalServerError;
  }
  const status = isAxiosError(failure) ? failure.response?.status : undefined;
  return status === undefined || status >= 500 || status === 408 || status === 429;
}

/**
 * The cache of everything that the servers know. It imports no screen and no request, so that every layer above can
 * use it.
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
    // Without a connection a write fails and says so. Held back, it would happen later behind the patient's back.
    mutations: { networkMode: 'always' },
  },
  mutationCache: new MutationCache({
    // A write may show in any reply. Nothing loads again at once, but the next screen that opens asks anew.
    onSuccess: () => queryClient.invalidateQueries({ refetchType: 'none' }),
  }),
});

/** Drops what is loaded under the key and loads it again from the first page. */
export const reloadFromStart = (key: QueryKey) =>
  queryClient.resetQueries({ queryKey: queryKey(...key), exact: true });
