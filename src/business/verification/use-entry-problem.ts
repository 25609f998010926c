import { useState } from 'react';
import { vibrate } from '@/foundation/constants';
import { useIsDrawn } from '@/foundation/here';

/** What is wrong with an entry. The first three are for the entry's page. */
export function useEntryProblem() {
  const [errorMessage, setErrorMessage] = useState('');
  const [shacking, setShacking] = useState(false);
  const isDrawn = useIsDrawn();
  return {
    errorMessage,
    setErrorMessage,
    /** Each change of it shakes the field, so that the same refusal is noticed a second time. */
    shacking,
    /** For what the server refused, or what never reached it. */
    refuse(message: string) {
      // Nobody knows why the phone stirs once the page is closed.
      if (!isDrawn()) return;
      setShacking((before) => !before);
      vibrate();
      setErrorMessage(message);
    },
  };
}
