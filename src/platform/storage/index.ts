import { createMMKV } from 'react-native-mmkv';
import { reload } from './other-tabs';
import { protect } from './protect';

export { watchOtherTabs } from './other-tabs';

export type Store = {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
  clearAll(): void;
  getAllKeys(): string[];
};

/** Lasts one run. */
function memoryStore(): Store {
  const values = new Map<string, string>();
  return {
    getString: (key) => values.get(key),
    set: (key, value) => void values.set(key, value),
    delete: (key) => void values.delete(key),
    clearAll: () => values.clear(),
    getAllKeys: () => [...values.keys()],
  };
}

let isLeaving = false;

/** Loads the page again. What this one still does until it is gone changes nothing that is stored. */
export function startAnew() {
  isLeaving = true;
  reload();
}

/**
 * A synchronous store that outlives the process, encrypted where the device can keep a key. While the device
 * refuses that key the store lasts one run: the stored values stay untouched for the next start. It throws when a
 * value finds no room.
 */
export function openCache(id: string): Store {
  const configuration = protect(id);
  if (!configuration) return memoryStore();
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

/** The same for values that are needed: one that finds no room, also after `makeRoom`, lasts one run. */
export function openStore(id: string, makeRoom = () => {}): Store {
  const store = openCache(id);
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
