import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ROWS_ALL_DRAWN } from './list-settings';
import { visiblePart, watchVisiblePart } from './visible-part';
import { nextSpan, RowHeights, type RowSpan } from './row-span';

const FIRST_ROWS = 12;
const MORE_ROWS = 8;

interface Options {
  count: number;
  /** Keeps every row of a long list as well. */
  whole: boolean;
  scroller: HTMLElement | null;
}

/** Learns the heights of the drawn rows from their places, so that gaps between them count too. */
function measure(heights: RowHeights, firstRow: HTMLElement, first: number, last: number) {
  let top = firstRow.offsetTop;
  let next = firstRow.nextElementSibling;
  for (let row = first; row < last && next instanceof HTMLElement; row++, next = next.nextElementSibling) {
    const nextTop = next.offsetTop;
    heights.set(row, nextTop - top);
    top = nextTop;
  }
}

/**
 * The rows that a browser draws. Short lists start with the first ones and add the others in pauses; long lists
 * draw those near the visible part. `firstRow` belongs to the first row drawn.
 */
export function useRowSpan({ count, whole, scroller }: Options) {
  const [heights] = useState(() => new RowHeights());
  const [span, setSpan] = useState<RowSpan>({ first: 0, last: FIRST_ROWS, before: 0, after: 0 });
  const firstRow = useRef<HTMLElement>(null);
  const frame = useRef(0);
  const isPreparing = useRef(false);

  const isLong = count > ROWS_ALL_DRAWN && !whole;
  const drawn: RowSpan = isLong
    ? { ...span, first: Math.min(span.first, count - 1), last: Math.min(span.last, count) }
    : { first: 0, last: Math.min(span.last, count), before: 0, after: 0 };
  const { first, last } = drawn;

  useEffect(() => {
    if (isLong || last >= count) return;
    startTransition(() => setSpan({ first: 0, last: last + MORE_ROWS, before: 0, after: 0 }));
  }, [isLong, last, count]);

  const update = useEffectEvent(() => {
    frame.current = 0;
    const row = firstRow.current;
    const visible = scroller && row && visiblePart(scroller, row.parentElement);
    if (!row || !visible) return;
    measure(heights, row, first, last);
    const { isUrgent, ...next } = nextSpan(heights, count, drawn, { ...visible, firstRow: row.offsetTop });
    const isSame = next.first === first && next.last === last && (last === count || drawn.after > 0);
    if (isSame || (isPreparing.current && !isUrgent)) return;
    const gap = parseFloat(getComputedStyle(row.parentElement ?? row).rowGap) || 0;
    const room = (from: number, to: number) => Math.max(0, heights.between(from, to) - gap);
    const draw = () => setSpan({ ...next, before: room(0, next.first), after: room(next.last, count) });
    if (isUrgent) {
      draw();
      return;
    }
    // Rows on their way are drawn in small portions between the frames.
    isPreparing.current = true;
    startTransition(draw);
  });

  useEffect(() => {
    if (!isLong || !scroller) return;
    const later = () => {
      frame.current ||= requestAnimationFrame(() => update());
    };
    later();
    const stop = watchVisiblePart(scroller, later);
    return () => {
      cancelAnimationFrame(frame.current);
      frame.current = 0;
      stop();
    };
  }, [isLong, scroller]);

  // Few rows come at a time, so each change may call for the next.
  useEffect(() => {
    isPreparing.current = false;
    if (isLong) frame.current ||= requestAnimationFrame(() => update());
  }, [isLong, span, count]);

  /** Where a row begins in the content, nearly so while it isn't drawn. */
  const topOf = (index: number) => {
    const row = firstRow.current;
    if (!row) return 0;
    measure(heights, row, first, last);
    const rowsTop = row.parentElement?.offsetTop ?? 0;
    const shift = index < first ? -heights.between(index, first) : heights.between(first, index);
    return rowsTop + row.offsetTop + shift;
  };

  return { ...drawn, isLong, isWhole: isLong || last >= count, firstRow, topOf };
}
