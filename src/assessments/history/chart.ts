/** What the chart draws, in shares of its width and height. Both begin below the first result. */
export type Point = { x: number; y: number; value: number };

/** As many results as the axis has places. */
export const PLACES = 6;

/** The highest value that the axis reaches; a higher result makes it longer. */
export const topOf = (ceiling: number, totals: readonly number[]) => Math.max(ceiling, ...totals);

/** The newest results, evenly apart. */
export const pointsOf = (totals: readonly number[], top: number): Point[] =>
  totals.slice(-PLACES).map((value, place) => ({
    x: place / (PLACES - 1),
    y: 1 - Math.max(0, value) / top,
    value,
  }));

/** Values for the lines behind the chart, from the top to 0. Steps are whole numbers where the top allows it. */
export function gridOf(top: number) {
  const steps = top % 5 === 0 ? 5 : 4;
  return Array.from({ length: steps + 1 }, (_, step) => (top * (steps - step)) / steps);
}

/** A smooth line that never rises above a point or sinks below one. */
export const lineThrough = (points: readonly { x: number; y: number }[]) =>
  points
    .map(({ x, y }, at) => {
      const before = points[at - 1];
      if (!before) return `M${x} ${y}`;
      const middle = (before.x + x) / 2;
      return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`;
    })
    .join('');
