/** On phones the header is in the list, and moves against the scrolling on the thread that scrolls. */
export const pinnedFrame = (_height: number) => ({ zIndex: 1 });

/** How far the header is moved down from its place in the list. */
export function pinnedShift(offset: number, collapsed: number, _height: number) {
  'worklet';
  return Math.max(0, offset - Math.max(0, collapsed));
}
