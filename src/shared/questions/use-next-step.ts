import { useState } from 'react';
import { useAfter } from '@/foundation/here';

/** Milliseconds. Long enough to see what was chosen, and to correct it. */
const PAUSE = 500;

/** Goes on by itself a moment after an answer. Each new answer starts the wait again, so the last decides. */
export function useNextStep(goOn: () => void) {
  const [planned, setPlanned] = useState<object>();
  const next = () => {
    setPlanned(undefined);
    goOn();
  };
  useAfter(planned && PAUSE, next, [planned]);
  return { isPlanned: Boolean(planned), plan: () => setPlanned({}), cancel: () => setPlanned(undefined) };
}
