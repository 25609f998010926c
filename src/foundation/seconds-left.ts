import { useEffect, useState } from 'react';

const secondsLeft = (start: number | undefined, length: number, clock: () => number) =>
  start === undefined ? 0 : Math.max(0, Math.ceil((start - clock()) / 1000 + length));

/**
 * What is left of so many seconds since `start`, counted by the clock, so that it is right again after the app was in
 * the background. 0 without a start. A start that a server has named needs the servers' clock, `serverNow`.
 */
export function useSecondsLeft(start: number | undefined, length: number, clock = Date.now): number {
  const [seconds, setSeconds] = useState(() => secondsLeft(start, length, clock));
  useEffect(() => {
    const update = () => {
      const left = secondsLeft(start, length, clock);
      setSeconds(left);
      if (!left) clearInterval(timer);
    };
    const timer = setInterval(update, 1000);
    update();
    return () => clearInterval(timer);
  }, [start, length, clock]);
  return seconds;
}
