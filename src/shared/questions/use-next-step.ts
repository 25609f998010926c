import { useEffect, useEffectEvent, useState } from 'react';

/** Long enough to see what was chosen, and to correct it. */
const PAUSE = 500;

/** Goes on by itself a moment after an answer. Each new answer starts the moment anew, so that the last one decides. */
export function useNextStep(goOn: () => void) {
  const [planned, setPlanned] = useState<object>();
  const step = useEffectEvent(() => {
    setPlanned(undefined);
    goOn();
  });
  useEffect(() => {
    if (!planned) return undefined;
    const timer = setTimeout(() => step(), PAUSE);
    return () => clearTimeout(timer);
  }, [planned]);
  return { isPlanned: Boolean(planned), plan: () => setPlanned({}), cancel: () => setPlanned(undefined) };
}
