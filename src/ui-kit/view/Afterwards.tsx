import { type ReactNode, useDeferredValue } from 'react';

/**
 * Draws what lies below the first look at a screen once that one is there. A tap that comes meanwhile is answered
 * before it goes on.
 */
export function Afterwards({ children }: { children: ReactNode }) {
  return useDeferredValue(true, false) ? children : null;
}
