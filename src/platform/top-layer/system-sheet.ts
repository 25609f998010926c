import { useSyncExternalStore } from 'react';
import { makeWatched } from '../watched';

const open = makeWatched(0);

/**
 * For everything that iPhones open over the app, such as their sharing or the choice of a photo. They open it
 * below the top layer, where nobody could see or close it. So that layer steps aside until it is gone.
 */
export async function asSystemSheet<Result>(work: () => Promise<Result>): Promise<Result> {
  open.set(open.get() + 1);
  try {
    return await work();
  } finally {
    open.set(open.get() - 1);
  }
}

export const useIsSystemSheetOpen = () => useSyncExternalStore(open.watch, open.get) > 0;
