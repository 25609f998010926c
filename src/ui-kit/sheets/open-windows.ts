import { useEffect } from 'react';

let inFront = 0;
const listeners = new Set<() => void>();

const count = (change: number) => {
  inFront += change;
  listeners.forEach((listener) => listener());
};

/** Whether a window lies over the screen now. One that is hidden with its screen doesn't count. */
export const isWindowOpen = () => inFront > 0;

export function onWindowsChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function useCountedWindow(isInFront = true) {
  useEffect(() => {
    if (!isInFront) return undefined;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
