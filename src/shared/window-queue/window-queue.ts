import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isWindowOpen, onWindowsChange } from '@/foundation/navigation/open-windows';
import { useHostFocused } from '@/ui-kit/sheets/use-host-focused';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Milliseconds between two windows, so that the patient notices the change. */
const PAUSE = 300;

interface Place {
  isHostFocused: boolean;
  hasTurn: boolean;
  begin: () => void;
}

/** In the order in which they came. */
const queue = new Set<Place>();
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Lets the next window open, unless one is open. Windows of screens in the background keep their place, but
 * don't hold up the others.
 */
function callNext() {
  const there = [...queue].filter((place) => place.isHostFocused);
  if (isWindowOpen() || there.some((place) => place.hasTurn)) return;
  const [next] = there;
  if (!next) return;
  next.hasTurn = true;
  next.begin();
}

function callSoon() {
  clearTimeout(timer);
  timer = setTimeout(callNext, PAUSE);
}
onWindowsChange(callSoon);

/** Keeps a place in the queue until the window has closed again. A new `wish` starts at its end. */
function usePlace(isWanted: boolean, onTurn: () => void, onEnd?: () => void, wish = 0) {
  const isHostFocused = useHostFocused(isWanted);
  const place = useRef<Place>(undefined);
  const begin = useEffectEvent(onTurn);
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (!isWanted) return undefined;
    const own = { isHostFocused: true, hasTurn: false, begin: () => begin() };
    place.current = own;
    queue.add(own);
    return () => {
      queue.delete(own);
      end();
      callSoon();
    };
  }, [isWanted, wish]);
  useEffect(() => {
    if (place.current) place.current.isHostFocused = isHostFocused;
    callSoon();
  }, [isWanted, wish, isHostFocused]);
}

/**
 * For everything that opens by itself. True once it may open, and then until it is no longer wanted. Only one
 * opens at a time, and never over a window that the patient has opened. Sheets use `useQueuedSheet`.
 */
export function useWindowTurn(isWanted: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  usePlace(
    isWanted,
    () => setHasTurn(true),
    () => setHasTurn(false),
  );
  return isWanted && hasTurn;
}

/** `useSheet` for a sheet that opens by itself. `open` waits for its turn, and `close` ends the wait too. */
export function useQueuedSheet<Value = undefined>() {
  const sheet = useSheet<Value>();
  const [asked, setAsked] = useState<() => void>();
  const [wish, setWish] = useState(0);
  // The sheet has to open in the same step as its wish ends. Otherwise the next one would take its turn.
  const open = () =>
    startTransition(() => {
      asked?.();
      setAsked(undefined);
    });
  usePlace(Boolean(asked) || sheet.visible, open, undefined, wish);
  return {
    ...sheet,
    open(...value: Parameters<typeof sheet.open>) {
      setAsked(() => () => sheet.open(...value));
      // If the sheet is open already, it opens again after it has closed.
      setWish(wish + 1);
    },
    close(afterwards?: () => void) {
      setAsked(undefined);
      sheet.close(afterwards);
    },
  };
}
