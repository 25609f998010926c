import { useEffect, useState, useSyncExternalStore } from 'react';
import { callLostAt } from '@/calls/session';
import { serverNow } from '@/foundation/server-time';
import { getDurationLabel } from '@/foundation/text';

/** The whole seconds that a call has run. They stand still while it has no connection. */
export const callSeconds = (start: number | null) =>
  start ? Math.floor(((callLostAt.get() ?? serverNow()) - start) / 1000) : 0;

export const useIsCallLost = () => useSyncExternalStore(callLostAt.watch, callLostAt.get) !== undefined;

/** How long a call has run, from its first second on. By the clock, so that a sleeping phone doesn't slow it. */
export function useCallDuration(start: number | null): string | undefined {
  const [seconds, setSeconds] = useState(() => callSeconds(start));
  const isLost = useIsCallLost();
  useEffect(() => {
    const update = () => setSeconds(callSeconds(start));
    update();
    if (!start || isLost) return undefined;
    const timer = setInterval(update, 1000);
    return () => clearInterval(timer);
  }, [start, isLost]);
  return seconds > 0 ? getDurationLabel(seconds) : undefined;
}
