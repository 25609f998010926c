import { useEffect, useState } from 'react';
import { getDurationLabel } from '@/foundation/text';

const secondsSince = (start: number | null) => (start ? Math.floor((Date.now() - start) / 1000) : 0);

/** How long a call has run, from its first second on. By the clock, so that a sleeping phone doesn't slow it. */
export function useCallDuration(start: number | null): string | undefined {
  const [seconds, setSeconds] = useState(() => secondsSince(start));
  useEffect(() => {
    const update = () => setSeconds(secondsSince(start));
    update();
    if (!start) return undefined;
    const timer = setInterval(update, 1000);
    return () => clearInterval(timer);
  }, [start]);
  return seconds > 0 ? getDurationLabel(seconds) : undefined;
}
