import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { lastFocus } from '@/ui-kit/sheets/last-focus';

/** Gives the focus back to its place when a screen returns. The result is a handler that notes new places. */
export function useKeptFocus(isInFront: boolean) {
  const last = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    // A covered screen keeps the focus until the next one is there.
    const isFree = activeElement === body || activeElement === lastFocus.current;
    if (isInFront && isFree) last.current?.focus({ preventScroll: true });
  }, [isInFront]);
  // Noted at once: a button that waits for what it opens has lost the focus before the screen changes.
  return ({ target }: { target: unknown }) => {
    const element = target as HTMLElement;
    // A focus that came from a finger isn't given back.
    last.current = element.matches(':focus-visible') ? element : null;
    lastFocus.current = last.current;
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
