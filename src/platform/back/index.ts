import { makeWatched } from '../watched';
import { listen } from './listen';

export type BackHandler = () => boolean | null | undefined;

/** The handlers of one window. The one added last is asked first; one that returns true has dealt with the press. */
export function makeBackHandlers() {
  const { get, set, watch } = makeWatched<{ handler: BackHandler }[]>([]);
  return {
    add(handler: BackHandler) {
      const entry = { handler };
      set([...get(), entry]);
      return () => set(get().filter((other) => other !== entry));
    },
    /** True if one of the handlers has dealt with it. */
    press: () => Boolean(get().findLast(({ handler }) => handler())),
    count: () => get().length,
    watch,
  };
}

/** The handlers of the app's own window. */
export const backHandlers = makeBackHandlers();

let stop: (() => void) | undefined;
backHandlers.watch(() => {
  if (backHandlers.count()) {
    stop ??= listen(backHandlers.press);
  } else {
    stop?.();
    stop = undefined;
  }
});

/**
 * Hears the phone's back key; in the browser Escape and the back button. Each handler is there for one thing that a
 * press closes, and only as long as it is open. Returns the handler's removal.
 */
export const onBackPress = (handler: BackHandler): (() => void) => backHandlers.add(handler);
