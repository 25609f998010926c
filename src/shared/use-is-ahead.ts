import { useCallback, useSyncExternalStore } from 'react';
import { watchClock } from '@/foundation/clock';
import { serverNow } from '@/foundation/server-time';

/** Milliseconds. Browsers fire timers of more than 24 days at once, and sleeping devices fire them late. */
const LONGEST = 60_000;

/** Whether a moment is still to come. It changes by itself when the moment comes. */
export function useIsAhead(moment = 0) {
  const watch = useCallback(
    (listener: () => void) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const wait = () => {
        clearTimeout(timer);
        const left = moment - serverNow();
        if (left > 0) timer = setTimeout(look, Math.min(left, LONGEST));
      };
      const look = () => {
        wait();
        listener();
      };
      const stop = watchClock(look);
      wait();
      return () => {
        clearTimeout(timer);
        stop();
      };
    },
    [moment],
  );
  return useSyncExternalStore(watch, () => moment > serverNow());
}
