import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * A list tells only once that its end has come near, and nothing is loaded there while the list reloads. So an end that
 * is reached meanwhile counts when the reload is over; a short list would otherwise stay at its first page.
 */
export function useReachedEnd(isReloading: boolean, loadMore: () => void) {
  const isMissed = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (isMissed.current) loadMore();
    isMissed.current = false;
  });
  useEffect(() => {
    if (!isReloading) catchUp();
  }, [isReloading]);

  return () => {
    isMissed.current = isReloading;
    if (!isReloading) loadMore();
  };
}
