/** The rows that are drawn, and the room that stands for those above and below them. */
export interface RowSpan {
  first: number;
  /** The row after the last one drawn. */
  last: number;
  before: number;
  after: number;
}

/** Pixels beyond both edges of the visible part in which rows are drawn ahead. */
const AHEAD = 1000;
/** Rows out of sight that are added at one time, so that no frame has to draw many. */
const STEP = 1;

/** Heights of rows as far as they are known, gaps included; the others count as an average one. */
export class RowHeights {
  private readonly known = new Map<number, number>();
  private sum = 0;

  set(row: number, height: number) {
    this.sum += height - (this.known.get(row) ?? 0);
    this.known.set(row, height);
  }

  of(row: number) {
    return this.known.get(row) ?? (this.known.size ? this.sum / this.known.size : 100);
  }

  between(from: number, to: number) {
    let height = 0;
    for (let row = from; row < to; row++) height += this.of(row);
    return height;
  }
}

interface View {
  /** Edges of the visible part, and the place of the first row drawn, on one scale. */
  top: number;
  bottom: number;
  firstRow: number;
}

function rowsWithin(heights: RowHeights, count: number, start: number, view: View, margin: number) {
  let first = start;
  let y = view.firstRow;
  while (first > 0 && y > view.top - margin) y -= heights.of(--first);
  while (first < count - 1 && y + heights.of(first) < view.top - margin) y += heights.of(first++);
  let last = first;
  while (last < count && (last === first || y < view.bottom + margin)) y += heights.of(last++);
  return { first, last };
}

/** Which rows to draw next. It is urgent when some that should be in sight are missing. */
export function nextSpan(
  heights: RowHeights,
  count: number,
  drawn: Pick<RowSpan, 'first' | 'last'>,
  view: View,
) {
  const wanted = rowsWithin(heights, count, drawn.first, view, AHEAD);
  const seen = rowsWithin(heights, count, drawn.first, view, 0);
  const isUrgent = seen.first < drawn.first || seen.last > drawn.last;
  const hasJumped = seen.first >= drawn.last || seen.last <= drawn.first;
  const start = hasJumped ? seen : drawn;
  return {
    first: Math.max(wanted.first, Math.min(seen.first, start.first - STEP)),
    last: Math.min(wanted.last, Math.max(seen.last, start.last + STEP)),
    isUrgent,
  };
}
