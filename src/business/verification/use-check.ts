import { useState } from 'react';
import { vibrate } from '@/foundation/constants';
import { useIsDrawn } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { errorText } from '@/server/failures';

/**
 * For a step whose entry the server checks. A step is busy until the next one is there, also in a sheet that was closed
 * and opened again: a second press would use up a code that is being checked.
 */
export function useCheck(name: string, problemOf: (failure: unknown) => string = errorText) {
  const isLoading = useLocked(name);
  const [errorMessage, setErrorMessage] = useState('');
  const [shacking, setShacking] = useState(false);
  const isDrawn = useIsDrawn();

  /** For what the server refused, or what never reached it. */
  const refuse = (message: string) => {
    // Once the page is closed, nobody would know why the phone vibrates.
    if (!isDrawn()) return;
    setShacking((before) => !before);
    vibrate();
    setErrorMessage(message);
  };
  const check = (work: () => Promise<void>) =>
    void locked(name, async () => {
      setErrorMessage('');
      await work().catch((failure: unknown) => refuse(problemOf(failure)));
    });
  return {
    check,
    refuse,
    /** For the entry's page. */
    page: { isLoading, errorMessage, setErrorMessage, shacking },
  };
}
