import { useEffect, useRef } from 'react';

/** Milliseconds. */
const HASTY = 1000;

/**
 * Closes what says that a gift was sent. It can rise under a tap that is to close the bank's page: whoever missed it
 * would send the gift again.
 */
export function useUnhurriedClose(isSaid: boolean, onClose: () => void) {
  const saidAt = useRef(0);
  useEffect(() => {
    if (isSaid) saidAt.current = Date.now();
  }, [isSaid]);
  return () => {
    if (Date.now() - saidAt.current > HASTY) onClose();
  };
}
