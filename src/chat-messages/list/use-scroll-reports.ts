import { useEffect } from 'react';
import { type ListPlace, type ScrollWatcher } from './list-types';

/** A browser doesn't tell when somebody begins or ends to scroll. After this many milliseconds at rest they have. */
const REST = 150;

const placeOf = (scroller: HTMLElement): ListPlace => ({
  // Counted from the lower edge, upwards below 0.
  y: -scroller.scrollTop,
  visible: scroller.clientHeight,
  content: scroller.scrollHeight,
});

/** Tells of the scrolling as if a finger had drawn the list, whatever moves it. */
export function useScrollReports(scroller: HTMLElement | null, watcher: ScrollWatcher | undefined) {
  useEffect(() => {
    if (!scroller || !watcher) return;
    let last = placeOf(scroller);
    let rest: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      rest = undefined;
      watcher.end(last);
    };
    const report = () => {
      if (rest === undefined) watcher.begin(last);
      clearTimeout(rest);
      rest = setTimeout(end, REST);
      last = placeOf(scroller);
      watcher.move(last);
    };
    scroller.addEventListener('scroll', report, { passive: true });
    const resize = new ResizeObserver(() => watcher.settle(placeOf(scroller)));
    resize.observe(scroller);
    if (scroller.firstElementChild) resize.observe(scroller.firstElementChild);
    return () => {
      resize.disconnect();
      scroller.removeEventListener('scroll', report);
      clearTimeout(rest);
    };
  }, [scroller, watcher]);
}
