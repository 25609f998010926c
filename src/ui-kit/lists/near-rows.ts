import { startTransition } from 'react';
import { visiblePartObserver } from './visible-part';

/** Pixels beyond both edges of the visible part in which rows are drawn ahead. */
const AHEAD = 1000;

type Tell = (isNear: boolean, height: number) => void;

/** Tells the rows of a list when they come near the visible part, and when they are far from it again. */
export class NearRows {
  private readonly rows = new Map<Element, Tell>();
  private observer?: IntersectionObserver;

  readonly watch = (row: Element, tell: Tell) => {
    this.rows.set(row, tell);
    this.observer?.observe(row);
    return () => {
      this.rows.delete(row);
      this.observer?.unobserve(row);
    };
  };

  /** Watches until the returned function is called. */
  start(scroller: HTMLElement) {
    const margin = `${AHEAD}px 0px`;
    const observer = visiblePartObserver(scroller, margin, (changes) => changes.forEach(this.report));
    for (const row of this.rows.keys()) observer?.observe(row);
    this.observer = observer;
    return () => observer?.disconnect();
  }

  private readonly report = (change: IntersectionObserverEntry) => {
    const { target, isIntersecting, boundingClientRect: row, rootBounds: near } = change;
    // On a screen that is hidden nothing has a height, and everything stays as it is.
    if (!isIntersecting && !row.height) return;
    const tell = () => this.rows.get(target)?.(isIntersecting, row.height);
    const isInSight = near && row.bottom > near.top + AHEAD && row.top < near.bottom - AHEAD;
    // Rows on their way are drawn between the frames.
    if (isInSight) tell();
    else startTransition(tell);
  };
}
