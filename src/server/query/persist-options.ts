import { createAsyncStoragePersister } from '@tanstack/query-async-storage-persister';
import {
  type PersistedClient,
  type PersistQueryClientOptions,
  removeOldestQuery,
} from '@tanstack/react-query-persist-client';
import { clientStorage } from '@/foundation/storage';
import { queryClient } from './query-client';

/** A failed reload leaves the last good reply in place; that reply comes back at the next start, not its failure. */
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
  // Raise it when a cached record changes its shape: copies of the older shape are then dropped at start.
  buster: '7',
  dehydrateOptions: {
    shouldDehydrateQuery: ({ state, meta, gcTime }) =>
      !isClearing && state.data !== undefined && meta?.persist !== false && gcTime > 0,
    // An interrupted write is not repeated behind the patient's back, and it may hold a code or a key.
    shouldDehydrateMutation: () => false,
  },
};

/** Drops every reply, in memory and in storage, and gives up the requests whose replies are still to come. */
export function clearQueryCache() {
  // The cache lets go of its replies one by one, and after each of them what is left would be stored anew.
  isClearing = true;
  queryClient.clear();
  isClearing = false;
  Promise.resolve(persister.removeClient()).catch(() => {});
}
