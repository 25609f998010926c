import { memoryStore, type Store } from './memory-store';

/** Lasts as long as the tab, or where the browser refuses that, until the page ends. */
export function tabCache(id: string): Store | undefined {
  const prefix = `${id}\\`;
  let tab: Storage;
  try {
    tab = sessionStorage;
  } catch {
    return memoryStore();
  }
  const keys = () => Object.keys(tab).filter((key) => key.startsWith(prefix));
  return {
    getString: (key) => tab.getItem(prefix + key) ?? undefined,
    set: (key, value) => tab.setItem(prefix + key, value),
    delete: (key) => tab.removeItem(prefix + key),
    clearAll: () => keys().forEach((key) => tab.removeItem(key)),
    getAllKeys: () => keys().map((key) => key.slice(prefix.length)),
  };
}
