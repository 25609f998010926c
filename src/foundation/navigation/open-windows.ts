import { useLayoutEffect } from 'react';

let inFront = 0;
let soFar = 0;
const listeners = new Set<() => void>();

const count = (change: number) => {
  inFront += change;
  listeners.forEach((listener) => listener());
};

/** Whether a window lies over the screen now. One that is hidden with its screen doesn't count. */
export const isWindowOpen = () => inFront > 0;

/** How many have come to the front since the start. Another number later on means that one has come in between. */
export const windowsSoFar = () => soFar;

export function onWindowsChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function useCountedWindow(isInFront = true) {
  // A reply can arrive between the drawing of a window and the later effects. It must find the window counted.
  useLayoutEffect(() => {
    if (!isInFront) return undefined;
    soFar += 1;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
