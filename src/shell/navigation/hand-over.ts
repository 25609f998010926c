import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** The last focused element on any screen. A covered screen keeps the focus until the next one is there. */
let newest: HTMLElement | null = null;

/** Gives the focus back to its place when a screen returns. The result is a handler that notes new places. */
export function useKeptFocus(isInFront: boolean) {
  const last = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    const isFree = activeElement === body || activeElement === newest;
    if (isInFront && isFree) last.current?.focus({ preventScroll: true });
  }, [isInFront]);
  // Noted at once: a button that waits for what it opens has lost the focus before the screen changes.
  return ({ target }: { target: unknown }) => {
    const element = target as HTMLElement;
    // A focus that came from a finger isn't given back.
    last.current = element.matches(':focus-visible') ? element : null;
    newest = last.current;
  };
}

/** Milliseconds between the taps of a double tap. A later one is meant for the new screen. */
const DOUBLE_TAP = 300;

/** Ignores the second tap of a hasty patient, which was meant for the screen before. */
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
