import { useEffect, useRef } from 'react';
import { pause, rememberPlace } from '@/foundation/here';
import { useIsUnder18 } from '@/shared/own-identity';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Milliseconds. If the age isn't known by then, the screen opens and asks for it itself. */
const PATIENCE = 2000;

/**
 * Opens what is closed to minors. A tap right after the start waits until the patient's age can be read.
 * `refusal` is the state of the window that tells a minor.
 */
export function useAdultsOnly() {
  const isUnder18 = useIsUnder18();
  const latest = useRef(isUnder18);
  useEffect(() => {
    latest.current = isUnder18;
  });
  const refusal = useSheet();
  async function open(go: () => void) {
    const isStillHere = rememberPlace();
    for (let waited = 0; latest.current === undefined && waited < PATIENCE; waited += 100) await pause(100);
    if (!isStillHere()) return;
    if (latest.current) refusal.open();
    else go();
  }
  return { open, refusal };
}
