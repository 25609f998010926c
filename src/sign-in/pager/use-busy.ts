import { useRef, useState } from 'react';

/** Lets one request run at a time, also when a second press comes before the first has been drawn. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const runs = useRef(false);
  const set = (next: boolean) => {
    runs.current = next;
    setIsBusy(next);
  };
  return {
    isBusy,
    /** False while something runs already. */
    begin: () => {
      if (runs.current) return false;
      set(true);
      return true;
    },
    end: () => set(false),
  };
}
