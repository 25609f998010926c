import { useRef, useState } from 'react';

/**
 * Lets one request run at a time, also when a second press comes before the first has been drawn. Going on to
 * something else ends the run early; its reply then no longer counts.
 */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const running = useRef<object>(undefined);
  return {
    isBusy,
    /** Nothing while something runs already. Otherwise tells at any time whether this run still counts. */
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
