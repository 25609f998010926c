import { useEffect, useState } from 'react';

const secondsLeft = (start: number | undefined, length: number) =>
  start === undefined ? 0 : Math.max(0, Math.ceil((start - Date.now()) / 1000 + length));

/**
 * What is left of so many seconds since `start`, counted by the clock, so that it is right again after the app was in
 * the background. 0 without a start.
 */
export function useSecondsLeft(start: number | undefined, length: number): number {
  const [seconds, setSeconds] = useState(() => secondsLeft(start, length));
  useEffect(() => {
    const update = () => {
      const left = secondsLeft(start, length);
      setSeconds(left);
      if (!left) clearInterval(timer);
    };
    const timer = setInterval(update, 1000);
    update();
    return () => clearInterval(timer);
  }, [start, length]);
  return seconds;
}
