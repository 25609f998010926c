import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { serverNow, watchServerTime } from './server-time';

const MINUTE = 60_000;

const listeners = new Set<() => void>();
let end: (() => void) | undefined;

const tick = () => listeners.forEach((listener) => listener());

function begin() {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        wait();
        tick();
      },
      MINUTE - (serverNow() % MINUTE),
    );
  };
  wait();
  // A phone that sleeps lets timers come late.
  const front = AppState.addEventListener('change', (state) => state === 'active' && tick());
  const stopWatching = watchServerTime(tick);
  return () => {
    clearTimeout(timer);
    front.remove();
    stopWatching();
  };
}

/** Hears each full minute, and whenever the app comes to the front or finds its clock wrong. */
export function watchClock(listener: () => void) {
  listeners.add(listener);
  end ??= begin();
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    end?.();
    end = undefined;
  };
}

/**
 * What `read` makes of the moment. The component is drawn again when that changes. If it read the clock while
 * drawing, it would get the same answer for ever: what depends on no property or state is worked out only
 * once.
 */
export const useClock = <Value extends string | number | boolean>(read: (now: number) => Value): Value =>
  useSyncExternalStore(watchClock, () => read(serverNow()));

/** The moment, to the full minute, for functions that take it. Rows of long lists take `useClock`, and draw less. */
export const useNow = () => useClock((now) => now - (now % MINUTE));
