import { useRef, useState } from 'react';

/**
 * Lets only one request run at a time, even if a second press comes before the first is drawn. `end` also
 * ends a run early, and then its reply no longer counts.
 */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const running = useRef<object>(undefined);
  return {
    isBusy,
    /** Undefined if something is already running. Otherwise a function that tells if this run counts. */
    begin: () => {
      if (running.current) return undefined;
      const run = {};
      running.current = run;
      setIsBusy(true);
      return () => running.current === run;
    },
    end: () => {
      running.current = undefined;
      setIsBusy(false);
    },
  };
}
