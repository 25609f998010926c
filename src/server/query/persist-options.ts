import { createAsyncStoragePersister } from '@tanstack/query-async-storage-persister';
import {
  type PersistedClient,
  type PersistQueryClientOptions,
  removeOldestQuery,
} from '@tanstack/react-query-persist-client';
import { clientStorage } from '@/foundation/storage';
import { FOURTEEN_DAYS, queryClient } from './query-client';

/** If a reload has failed, the last good reply is stored, and not the failure. */
function serialize(client: PersistedClient) {
  const queries = client.clientState.queries.map((query) =>
    query.state.status === 'error'
      ? { ...query, state: { ...query.state, status: 'success', error: null } }
      : query,
  );
  return JSON.stringify({ ...client, clientState: { ...client.clientState, queries } });
}

const persister = createAsyncStoragePersister({
  storage: clientStorage,
  serialize,
  retry: removeOldestQuery,
});

let isClearing = false;

/** How the root keeps the cache across restarts. */
export const persistOptions: Omit<PersistQueryClientOptions, 'queryClient'> = {
  persister,
  maxAge: Infinity,
  // Raise this when a cached record gets another shape. Older copies are then dropped at the start.
  buster: '8',
  dehydrateOptions: {
    shouldDehydrateQuery: ({ state, meta, gcTime }) =>
      !isClearing &&
      state.data !== undefined &&
      // The cache itself begins to count anew at each start, and would keep everything for ever.
      Date.now() - state.dataUpdatedAt < FOURTEEN_DAYS &&
      meta?.persist !== false &&
      gcTime > 0,
    // An interrupted write must not be repeated unasked, and it may contain a code or a key.
    shouldDehydrateMutation: () => false,
  },
};

/** Drops all replies, in memory and in storage, and cancels the requests that are still running. */
export function clearQueryCache() {
  // The cache drops its replies one by one, and would store the remaining ones again each time.
  isClearing = true;
  queryClient.clear();
  isClearing = false;
  Promise.resolve(persister.removeClient()).catch(() => {});
}
