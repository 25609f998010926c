import { useEffect, useState } from 'react';

/** The longest that a timer can wait. */
const LONGEST = 2 ** 31 - 1;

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
