import { openStore, type Store } from '../storage';
import { type RealtimeTarget } from './types';

/** The values are written all at once, so they stay small: only the latest ones, and no very large ones. */
const MOST_VALUES = 60;
const LONGEST_VALUE = 8000;
const WRITE_AFTER = 1000;

type ValueStore = Pick<Store, 'getString' | 'set' | 'delete'>;

type Kept = { path: string; value: unknown };

const KEY = 'values';

const keyOf = (target: RealtimeTarget) => (typeof target === 'string' ? target : JSON.stringify(target));
const pathOf = (target: RealtimeTarget) => (typeof target === 'string' ? target : target.path);
const plain = (path: string) => `${path.replace(/^\/+|\/+$/g, '')}/`;

/** Keeps the latest values of listened nodes over restarts. If the store fails, only these are lost. */
export function createOfflineValues(openStore: () => ValueStore) {
  let store: ValueStore | undefined;
  let owner: string | undefined;
  let values = new Map<string, Kept>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function save() {
    timer = undefined;
    try {
      store?.set(KEY, JSON.stringify({ owner, values: [...values] }));
    } catch {
      values.clear();
    }
  }

  const saveSoon = () => {
    if (store) timer ??= setTimeout(save, WRITE_AFTER);
  };

  function clear() {
    clearTimeout(timer);
    timer = undefined;
    owner = undefined;
    values.clear();
    try {
      store?.delete(KEY);
    } catch {
      // If the store fails here, it has kept nothing either.
    }
  }

  return {
    enable() {
      try {
        store = openStore();
        const saved = JSON.parse(store.getString(KEY) ?? '{}') as {
          owner?: string;
          values?: [string, Kept][];
        };
        owner = saved.owner;
        values = new Map(saved.values ?? []);
      } catch {
        values = new Map();
      }
    },
    read: (target: RealtimeTarget): Kept | undefined => (store ? values.get(keyOf(target)) : undefined),
    keep(target: RealtimeTarget, value: unknown) {
      // What the client says about itself, such as how far the clock is off, only holds until the app ends.
      if (!store || pathOf(target).startsWith('.')) return;
      const key = keyOf(target);
      values.delete(key);
      if ((JSON.stringify(value)?.length ?? 0) <= LONGEST_VALUE)
        values.set(key, { path: pathOf(target), value });
      if (values.size > MOST_VALUES) values.delete(values.keys().next().value!);
      saveSoon();
    },
    /** A write makes the kept values of this node wrong, and those of all nodes above and below it. */
    forget(path: string) {
      const written = plain(path);
      for (const [key, kept] of values) {
        const node = plain(kept.path);
        if (node.startsWith(written) || written.startsWith(node)) values.delete(key);
      }
      saveSoon();
    },
    /** Another patient must never see the values of the one before. */
    keepFor(user: string) {
      if (owner !== undefined && owner !== user) clear();
      owner = user;
      saveSoon();
    },
    clear,
  };
}

export const offlineValues = createOfflineValues(() => openStore('halvio-realtime'));
