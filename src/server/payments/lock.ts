import { useSyncExternalStore } from 'react';
import { store } from '@/foundation/store';
import { makeWatched } from '@/platform/watched';

const taken = makeWatched<readonly string[]>([]);

/** A request of a patient who has signed out holds up nobody who comes after. */
const keyOf = (name: string) => `${store.getState().auth.user?.user?.id}/${name}`;

/**
 * Does what must happen once at a time, however often the patient presses and whichever screen asks: the first line of
 * a purchase. A second call does nothing while the first runs, and gives nothing.
 */
export async function locked<Result>(name: string, work: () => Promise<Result>): Promise<Result | undefined> {
  const key = keyOf(name);
  if (taken.get().includes(key)) return undefined;
  taken.set([...taken.get(), key]);
  try {
    return await work();
  } finally {
    taken.set(taken.get().filter((other) => other !== key));
  }
}

/** True while `locked` runs something under this name: for buttons that show it. */
export const useLocked = (name: string): boolean =>
  useSyncExternalStore(taken.watch, () => taken.get().includes(keyOf(name)));
