import { createMMKV } from 'react-native-mmkv';
import { protect } from './protect';

export type Store = {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
  clearAll(): void;
  getAllKeys(): string[];
};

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

/**
 * A synchronous store that outlives the process, encrypted where the device can keep a key. While the device
 * refuses that key the store lasts one run: the stored values stay untouched for the next start.
 */
export function openStore(id: string): Store {
  const configuration = protect(id);
  if (!configuration) return memoryStore();
  const store = createMMKV(configuration);
  return {
    getString: (key) => store.getString(key),
    set: (key, value) => store.set(key, value),
    delete: (key) => void store.remove(key),
    clearAll: () => store.clearAll(),
    getAllKeys: () => store.getAllKeys(),
  };
}
