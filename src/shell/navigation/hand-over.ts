import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** Where the keyboard was last on any screen. A browser takes it from a covered one only after the next one is there. */
let newest: HTMLElement | null = null;

/** Gives the keyboard back the place that it had on a screen. What it returns notes each new place. */
export function useKeptFocus(isInFront: boolean) {
  const last = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    const isFree = activeElement === body || activeElement === newest;
    if (isInFront && isFree) last.current?.focus({ preventScroll: true });
  }, [isInFront]);
  // Noted as it comes: a button that waits for what it opens has lost the focus before the screen changes.
  return ({ target }: { target: unknown }) => {
    const element = target as HTMLElement;
    // Fingers need none.
    last.current = element.matches(':focus-visible') ? element : null;
    newest = last.current;
  };
}

/** Milliseconds between two taps. A later one is meant for the new screen. */
const DOUBLE_TAP = 300;

/** The second tap of a hasty patient is meant for the screen that the first one has led away from. */
export function useNoSecondTap(front: string) {
  const last = useRef({ on: front, at: 0 });
  const tap = useEffectEvent((event: MouseEvent) => {
    const { on, at } = last.current;
    const isSecond = event.detail > 1 && on !== front && event.timeStamp - at < DOUBLE_TAP;
    if (isSecond) event.stopPropagation();
    last.current = { on: isSecond ? on : front, at: event.timeStamp };
  });
  useEffect(() => {
    const listener = (event: MouseEvent) => tap(event);
    document.addEventListener('click', listener, true);
    return () => document.removeEventListener('click', listener, true);
  }, []);
}
