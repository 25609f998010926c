import { createContext, use, useState } from 'react';
import { useAfter } from '@/foundation/here';

/** The errors that stand in a window of a phone: each function says one of them. Browsers put none here. */
export const StandingErrors = createContext(new Set<() => void>());

/** Milliseconds. By then a press has taken away what no longer holds, or its button is busy. */
const SETTLED = 300;

/**
 * For the button of a form: gives what to call when it is pressed. The same mistake made twice leaves its line as it is,
 * and whoever only listens would believe that the second press did nothing. So phones say again what still stands.
 */
export function useErrorsAgain(isBusy: boolean) {
  const errors = use(StandingErrors);
  const [stood, setStood] = useState<(() => void)[]>();
  useAfter(
    stood && !isBusy ? SETTLED : undefined,
    () => {
      setStood(undefined);
      // What is new since the press has been said by itself.
      stood?.filter((say) => errors.has(say)).forEach((say) => say());
    },
    [stood],
  );
  return () => {
    if (errors.size) setStood([...errors]);
  };
}
