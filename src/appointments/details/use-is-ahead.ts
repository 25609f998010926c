import { useEffect, useState } from 'react';

/** The longest that a timer can wait. */
const LONGEST = 2 ** 31 - 1;

/** Whether a moment lies ahead. It changes by itself when the moment comes, while a page stays open. */
export function useIsAhead(moment: number | undefined) {
  const [now, setNow] = useState(Date.now);
  const left = (moment ?? 0) - now;
  useEffect(() => {
    if (left <= 0) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.min(left + 1, LONGEST));
    return () => clearTimeout(timer);
  }, [left]);
  return left > 0;
}
