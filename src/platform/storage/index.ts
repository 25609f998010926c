import { createMMKV } from 'react-native-mmkv';
import { reload } from './other-tabs';
import { memoryStore, type Store } from './memory-store';
import { protect } from './protect';
import { tabCache } from './tab-cache';

export { type Store } from './memory-store';
export { watchOtherTabs } from './other-tabs';

let isLasting = true;

/** False if the device has refused the key. Then what is stored now ends with the app. */
export const storesLast = () => isLasting;

let isLeaving = false;

/** Loads the page again. Until that happens, nothing that this page still does changes what is stored. */
export function startAnew() {
  isLeaving = true;
  reload();
}

/**
 * A synchronous store that outlives the process, encrypted where the device can keep a key. If the device
 * refuses that key, the store only lasts until the app ends, and the stored values stay untouched for the
 * next start. Throws when a value finds no room.
 */
export function openCache(id: string): Store {
  const configuration = protect(id);
  if (!configuration) {
    isLasting = false;
    return memoryStore();
  }
  const store = createMMKV(configuration);
  const change = (write: () => void) => {
    if (!isLeaving) write();
  };
  return {
    getString: (key) => store.getString(key),
    set: (key, value) => change(() => store.set(key, value)),
    delete: (key) => change(() => store.remove(key)),
    clearAll: () => change(() => store.clearAll()),
    getAllKeys: () => store.getAllKeys(),
  };
}

/** Like `openCache`, for values that are needed: one that finds no room after `makeRoom` lasts one run. */
export const openStore = (id: string, makeRoom = () => {}) => keepAll(openCache(id), makeRoom);

/**
 * Like `openStore`, for what must not stay readable in a browser: there it outlives a reload, but ends with
 * the tab. A phone has no tabs, and encrypts it like everything else.
 */
export const openTabStore = (id: string) => keepAll(tabCache(id) ?? openCache(id), () => {});

function keepAll(store: Store, makeRoom: () => void): Store {
  const unwritten = memoryStore();
  const write = (key: string, value: string) => {
    try {
      store.set(key, value);
      return true;
    } catch {
      return false;
    }
  };
  return {
    getString: (key) => unwritten.getString(key) ?? store.getString(key),
    set(key, value) {
      unwritten.delete(key);
      if (write(key, value)) return;
      makeRoom();
      if (!write(key, value)) unwritten.set(key, value);
    },
    delete(key) {
      unwritten.delete(key);
      store.delete(key);
    },
    clearAll() {
      unwritten.clearAll();
      store.clearAll();
    },
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...unwritten.getAllKeys()])],
  };
}
