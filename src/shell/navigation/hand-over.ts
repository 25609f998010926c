import { useEffect, useLayoutEffect, useRef } from 'react';
import { isSecondTap } from '@/foundation/navigation/second-tap';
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

/** Ignores the second tap of a hasty patient, which was meant for what lay there before. */
export function useNoSecondTap() {
  useEffect(() => {
    let isFinger = false;
    const note = ({ pointerType }: PointerEvent) => {
      isFinger = pointerType === 'touch';
    };
    const tap = (event: MouseEvent) => {
      // A key's press has no count, and iPhones don't count taps.
      if (event.detail && isSecondTap(event.timeStamp, isFinger || event.detail > 1)) event.stopPropagation();
    };
    document.addEventListener('pointerdown', note, true);
    document.addEventListener('click', tap, true);
    return () => {
      document.removeEventListener('pointerdown', note, true);
      document.removeEventListener('click', tap, true);
    };
  }, []);
}
