import { useEffect, useEffectEvent } from 'react';

/** Milliseconds. No timer waits longer. */
const LONGEST_TIMER = 2 ** 31 - 1;

/** Tells at the moment when a consultant lets go of the time that is being paid for. */
export function useHoldEnd(heldUntil: number | undefined, onEnd: () => void) {
  const tell = useEffectEvent(onEnd);
  useEffect(() => {
    if (!heldUntil) return undefined;
    const timer = setTimeout(() => tell(), Math.min(heldUntil - Date.now(), LONGEST_TIMER));
    return () => clearTimeout(timer);
  }, [heldUntil]);
}
