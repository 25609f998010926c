import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { kept } from './kept';

const TAG = 'halvio';

let changes = Promise.resolve();

const then = (change: (tag: string) => Promise<void>) => {
  changes = changes.then(() => change(TAG)).catch(() => {});
};

/**
 * A window that Android has built anew, or a page that comes back to the front, lets the display go off. The library
 * believes that it is still kept on, and does nothing until it has been told to end that.
 */
function keepOn() {
  then(deactivateKeepAwake);
  then(activateKeepAwakeAsync);
}

/** The display stays on while the component is there. Some browsers can't do it. */
export function useKeepAwake() {
  useEffect(() => {
    kept.users += 1;
    keepOn();
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') keepOn();
    });
    return () => {
      listener.remove();
      kept.users -= 1;
      if (!kept.users) then(deactivateKeepAwake);
    };
  }, []);
}
