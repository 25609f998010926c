import { openCache, openStore, type Store } from '@/platform/storage';

/** A browser gives little room, which these can fill. They can be fetched again; the values of other stores cannot. */
export const queryStore = openCache('halvio-queries');

/** Small values that outlive the process; empty after a sign-out. */
export const storage = openStore('halvio', queryStore.clearAll);

export const rootStore = openStore('halvio-root', queryStore.clearAll);
const consultantKeys = openStore('halvio-consultant-keys');

const promised = (store: Store) => ({
  getItem: async (key: string) => store.getString(key),
  setItem: async (key: string, value: string) => store.set(key, value),
  removeItem: async (key: string) => store.delete(key),
});

/** Holds the persisted slices of the store. */
export const reduxStorage = promised(rootStore);

/** Holds the persisted replies of the server. */
export const clientStorage = promised(queryStore);

/** Consultants' public chat keys, by consultant id. */
export const cacheStorage = {
  get: async (key: string) => consultantKeys.getString(key),
  set: async (key: string, value: string) => consultantKeys.set(key, value),
  clearAll: async () => consultantKeys.clearAll(),
};
