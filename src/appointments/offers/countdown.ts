import { useEffect, useState } from 'react';
import { serverNow } from '@/foundation/server-time';
import { momentOf } from '@/foundation/text';

const SECOND = 1000;

/** An offer without an end hasn't passed. */
export const isPast = (end: string | number | Date | undefined, now = serverNow()) =>
  (momentOf(end) ?? Infinity) <= now;

/** Each tick reads the clock: timers stand still while the phone sleeps. */
export function useOfferSeconds(end: string | number | Date | undefined) {
  const [now, setNow] = useState(serverNow);
  const left = Math.max(0, Math.floor(((momentOf(end) ?? now) - now) / SECOND));
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setNow(serverNow()), SECOND);
    return () => clearInterval(timer);
  }, [isRunning]);
  return left;
}
