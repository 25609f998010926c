import { useEffect, useState } from 'react';

/** A new code can be asked for this long after the last one, in seconds. */
const PAUSE = 60;

const secondsLeft = (start: number | undefined) =>
  start === undefined ? 0 : Math.max(0, Math.ceil((start - Date.now()) / 1000 + PAUSE));

/** Counts by the clock, so that it is right again after the app was in the background. */
export function useSecondsLeft(start: number | undefined): number {
  const [seconds, setSeconds] = useState(() => secondsLeft(start));
  useEffect(() => {
    const update = () => {
      const left = secondsLeft(start);
      setSeconds(left);
      if (!left) clearInterval(timer);
    };
    const timer = setInterval(update, 1000);
    update();
    return () => clearInterval(timer);
  }, [start]);
  return seconds;
}
