import { startTransition } from 'react';
import { ROWS_ALL_DRAWN } from './list-settings';
import { visiblePartObserver } from './visible-part';

/** Pixels beyond both edges of the visible part in which rows are already drawn. */
const AHEAD = 1500;
/** Pixels that are drawn in one frame: a card, or several lines of text. */
const IN_A_FRAME = 160;
/** Pixels that a row counts as if its height isn't known yet. */
const LEAST_HEIGHT = 32;

type Draw = () => void;

/**
 * Tells the rows of a list when to be drawn. It draws a few in each frame, the visible ones first, so that no
 * frame comes late. Drawn rows stay, since drawing them again would take longer.
 */
export class RowTurns {
  private readonly undrawn = new Map<HTMLElement, Draw>();
  private turns = new Set<HTMLElement>();
  private frame = 0;
  private observer?: IntersectionObserver;

  /** Adds a row, and returns a function that removes it. Rows far down wait until they come near. */
  readonly join = (row: HTMLElement, draw: Draw, line: number) => {
    this.undrawn.set(row, draw);
    this.observer?.observe(row);
    if (line < ROWS_ALL_DRAWN) this.queue([...this.turns, row]);
    return () => this.leave(row);
  };

  /** Watches until the returned function is called. */
  start(scroller: HTMLElement) {
    const observer = visiblePartObserver(scroller, `${AHEAD}px 0px`, (changes) => this.report(changes));
    for (const row of this.undrawn.keys()) observer?.observe(row);
    this.observer = observer;
    return () => observer?.disconnect();
  }

  private report(changes: IntersectionObserverEntry[]) {
    const near = changes.filter(({ isIntersecting }) => isIntersecting);
    const inSight = near.filter(
      ({ rootBounds: bounds, boundingClientRect: row }) =>
        bounds && row.bottom > bounds.top + AHEAD && row.top < bounds.bottom - AHEAD,
    );
    const rows = [...inSight, ...near].map(({ target }) => target as HTMLElement);
    this.queue([...rows, ...this.turns]);
  }

  private queue(rows: HTMLElement[]) {
    this.turns = new Set(rows);
    if (rows.length && !this.frame) this.frame = requestAnimationFrame(this.next);
  }

  private readonly next = () => {
    this.frame = 0;
    let height = 0;
    for (const row of this.turns) {
      if (height >= IN_A_FRAME) break;
      height += Math.max(row.offsetHeight, LEAST_HEIGHT);
      const draw = this.undrawn.get(row);
      if (draw) startTransition(draw);
      this.leave(row);
    }
    this.queue([...this.turns]);
  };

  private leave(row: HTMLElement) {
    this.undrawn.delete(row);
    this.turns.delete(row);
    this.observer?.unobserve(row);
  }
}
