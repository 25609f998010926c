/**
 * How far a list header is pushed out of sight, from 0 to its own height: it leaves with the rows and comes back by
 * as much as the list is scrolled back. Negative while the list is pulled down beyond its top.
 */
export function nextCollapse(collapsed: number, from: number, to: number, height: number) {
  'worklet';
  if (to < 0) return to;
  const moved = Math.max(0, collapsed) + to - Math.max(0, from);
  return Math.min(Math.max(0, moved), height);
}

/** Where a header that is half out of sight comes to rest, or nothing while it stands well. */
export function restingCollapse(collapsed: number, offset: number, height: number, isReturning: boolean) {
  'worklet';
  if (offset < height || collapsed <= 0 || collapsed >= height) return undefined;
  return isReturning ? 0 : height;
}
