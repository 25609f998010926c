/**
 * How far a list header is out of sight, from 0 to its own height. It leaves with the rows, and comes back by
 * as much as the list is scrolled back. Negative while the list is pulled down beyond its top.
 */
export function nextCollapse(collapsed: number, from: number, to: number, height: number) {
  'worklet';
  if (to < 0) return to;
  const moved = Math.max(0, collapsed) + to - Math.max(0, from);
  return Math.min(Math.max(0, moved), height);
}

/** The place where a half visible header comes to rest. Undefined if it is fully visible or hidden. */
export function restingCollapse(collapsed: number, offset: number, height: number, isReturning: boolean) {
  'worklet';
  if (offset < height || collapsed <= 0 || collapsed >= height) return undefined;
  return isReturning ? 0 : height;
}
