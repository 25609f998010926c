import { useEffect, useState } from 'react';

/** A day: browsers run much longer timers at once, and a device that sleeps lets them come late. */
const LONGEST = 86_400_000;

/** Whether a moment lies ahead. It changes by itself when the moment comes, while a page stays open. */
export function useIsAhead(moment = 0) {
  const [now, setNow] = useState(Date.now);
  const isAhead = moment > now;
  useEffect(() => {
    if (!isAhead) return undefined;
    const left = Math.max(0, moment - Date.now());
    const timer = setTimeout(() => setNow(Date.now()), Math.min(left, LONGEST));
    return () => clearTimeout(timer);
  }, [isAhead, moment, now]);
  return isAhead;
}
