import { useSyncExternalStore } from 'react';
import { makeWatched } from '../watched';

const open = makeWatched<readonly { since: number }[]>([]);

/**
 * For everything that iPhones open over the app, such as their sharing or the choice of a photo. They open it
 * below the top layer, where nobody could see or close it. So that layer steps aside until it is gone.
 */
export async function asSystemSheet<Result>(work: () => Promise<Result>): Promise<Result> {
  const sheet = { since: Date.now() };
  open.set([...open.get(), sheet]);
  try {
    return await work();
  } finally {
    open.set(open.get().filter((one) => one !== sheet));
  }
}

/** Milliseconds until an iPhone has opened one. Before that the app can still be touched. */
const OPENING = 3000;

/**
 * To be told of each touch of the app: nobody reaches it below such a sheet. React Native never says that sharing is over
 * if the patient has cancelled the printing there, and no window of the app would open any more.
 */
export function noteTouch() {
  if (open.get().length) open.set(open.get().filter(({ since }) => Date.now() - since < OPENING));
}

const isOpen = () => open.get().length > 0;

export const useIsSystemSheetOpen = () => useSyncExternalStore(open.watch, isOpen);
