import { useEffect, useEffectEvent } from 'react';
import { visiblePart, watchVisiblePart } from './visible-part';

interface Options {
  scroller: HTMLElement | null;
  /** False while rows are still being added, when the end is not where it will be. */
  isWhole: boolean;
  threshold: number;
  onEndReached?: ((info: { distanceFromEnd: number }) => void) | null;
}

/** Tells once for each length of the list that its end has come near. */
export function useEndReached({ scroller, isWhole, threshold, onEndReached }: Options) {
  const reached = useEffectEvent((distanceFromEnd: number) => onEndReached?.({ distanceFromEnd }));
  const isWatching = Boolean(onEndReached) && isWhole;

  useEffect(() => {
    if (!scroller || !isWatching) return;
    let toldFor = 0;
    const check = () => {
      const part = visiblePart(scroller);
      if (!part) return;
      const left = part.end - part.bottom;
      if (left > (part.bottom - part.top) * threshold) {
        toldFor = 0;
      } else if (toldFor !== part.end) {
        toldFor = part.end;
        reached(Math.max(0, left));
      }
    };
    return watchVisiblePart(scroller, check);
  }, [scroller, isWatching, threshold]);
}
