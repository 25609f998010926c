import { store } from '@/foundation/store';
import { isSignedIn } from './signed-in';

const isInside = () => isSignedIn() || store.getState().utils.noLoginUser;

/** Waits until somebody has signed in or looks around as a guest; before that the server answers nobody. */
export function whenInside(): Promise<void> {
  if (isInside()) return Promise.resolve();
  return new Promise((resolve) => {
    const stop = store.subscribe(() => {
      if (!isInside()) return;
      stop();
      resolve();
    });
  });
}
