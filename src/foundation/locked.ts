import { useSyncExternalStore } from 'react';
import { patientId } from '@/foundation/here';
import { makeWatched } from '@/platform/watched';

const taken = makeWatched<readonly string[]>([]);

export const isAnythingLocked = () => taken.get().length > 0;

/** With the patient's id: a request of somebody who has signed out must not hold up the next patient. */
const keyOf = (name: string) => `${patientId()}/${name}`;

/**
 * For what must happen once at a time, however often the patient presses and whichever screen asks, such as a payment
 * or a cancellation. A second call does nothing while the first runs, and gives nothing.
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
