import { openStore, type Store } from '@/platform/storage';

export const queryStore = openStore('halvio-queries');

/** A browser gives little room, and cached replies can fill it. They can be fetched again, these values cannot. */
const first = (store: Store): Store => ({
  ...store,
  set(key, value) {
    try {
      store.set(key, value);
    } catch {
      queryStore.clearAll();
      store.set(key, value);
    }
  },
});

/** Small values that outlive the process; empty after a sign-out. */
export const storage = first(openStore('halvio'));

export const rootStore = first(openStore('halvio-root'));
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
