import { useEffect, useRef } from 'react';
import { useBrowserKeyboard } from './use-browser-keyboard';

/** By then a sheet has risen above a keyboard that came up over it. */
const RISING = 500;

/**
 * What to call when a snapping sheet has passed the lower end of its window: it is gone, unless a keyboard has just
 * taken that end of the window.
 */
export function useSinking(onGone: () => void) {
  const keyboard = useBrowserKeyboard();
  const last = useRef({ keyboard, changedAt: -RISING });
  useEffect(() => {
    if (keyboard !== last.current.keyboard) last.current = { keyboard, changedAt: performance.now() };
  }, [keyboard]);
  return () => {
    if (performance.now() - last.current.changedAt >= RISING) onGone();
  };
}
