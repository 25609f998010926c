const BARS = 40;

/** How high a bar stands for a level in decibels, as a part of the whole height. */
export function barHeight(level: number) {
  if (level < -50) return 0.1;
  return level === 0 ? 1 : Math.max(1 + level / 50, 0.1);
}

/** The 40 bars of a recording, from all levels that came in. */
export function barsOf(levels: readonly number[]): number[] {
  if (!levels.length) return [];
  const step = levels.length / BARS;
  const each = Math.max(1, Math.floor(step));
  return Array.from({ length: BARS }, (_, bar) => {
    const start = Math.floor(bar * step);
    const part = levels.slice(start, start + each);
    return part.reduce((sum, level) => sum + level, 0) / part.length;
  });
}
