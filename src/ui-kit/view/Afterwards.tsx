import { type ReactNode, useDeferredValue } from 'react';

/** Draws the lower part of a screen after the upper one. A tap that comes in between is answered first. */
export function Afterwards({ children }: { children: ReactNode }) {
  return useDeferredValue(true, false) ? children : null;
}
