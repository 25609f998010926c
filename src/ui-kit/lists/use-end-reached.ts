import { useEffect, useEffectEvent, useRef } from 'react';
import { visiblePartObserver } from './visible-part';

interface Options {
  scroller: HTMLElement | null;
  /** Other rows have another end. */
  count: number;
  /** Distance from the end, in visible lengths. */
  threshold: number;
  onEndReached?: ((info: { distanceFromEnd: number }) => void) | null;
}

/** Tells each time when the end of the list comes near. The reference it returns belongs to a mark at that end. */
export function useEndReached({ scroller, count, threshold, onEndReached }: Options) {
  const end = useRef<HTMLElement>(null);
  const reached = useEffectEvent(({ boundingClientRect: mark, rootBounds }: IntersectionObserverEntry) => {
    const { top = 0, height = 0 } = rootBounds ?? {};
    const visibleEnd = top + height / (1 + threshold);
    onEndReached?.({ distanceFromEnd: Math.max(0, mark.bottom - visibleEnd) });
  });
  const isWatching = Boolean(onEndReached) && count > 0;

  useEffect(() => {
    if (!scroller || !end.current || !isWatching) return;
    const margin = `0px 0px ${threshold * 100}% 0px`;
    const observer = visiblePartObserver(scroller, margin, (changes) => {
      // Several changes may come at once, the latest last.
      const mark = changes.at(-1);
      if (mark?.isIntersecting) reached(mark);
    });
    observer?.observe(end.current);
    return () => observer?.disconnect();
  }, [scroller, isWatching, count, threshold]);
  return end;
}
