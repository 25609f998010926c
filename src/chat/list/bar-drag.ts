import { type ListPlace } from '@/chat-messages/list';

/** One drag of the list, and how it moves the bar above it. */
type BarDrag = {
  /** The offset that counts as the beginning. */
  prevY: number;
  /** How far the bar was pushed up then. */
  prevValue: number;
  diff: number;
  /** The notices above the oldest message are in sight: they say what the bar says. */
  edgeCondition: boolean;
  /** A glide that began beyond an end of the list. */
  noScroll: boolean;
};

export const atRest: BarDrag = { prevY: 0, prevValue: 0, diff: 0, edgeCondition: false, noScroll: false };

/** Browsers round what they tell of the scrolling. */
const ROUNDING = 1;

export function isBeyond({ y, visible, content }: ListPlace) {
  'worklet';
  return y < 0 || y + visible > content + ROUNDING;
}

export function showsNotices({ y, visible, content }: ListPlace, edge: number) {
  'worklet';
  return edge > 0 && y + visible > content - edge;
}

/** The drag after the list has moved on, and where the bar stands then. */
export function follow(
  drag: BarDrag,
  place: ListPlace,
  { rowHeight, edge }: { rowHeight: number; edge: number },
) {
  'worklet';
  const edgeCondition = showsNotices(place, edge);
  const staysHidden = edgeCondition && drag.prevValue === rowHeight;
  const prevY = staysHidden ? place.y : drag.prevY;
  const diff = place.y - prevY;
  const position = Math.min(rowHeight, Math.max(0, drag.prevValue + diff));
  return { drag: { ...drag, prevY, diff, edgeCondition }, position };
}

/** Where the bar comes to rest, wholly there or wholly gone. */
export function restOf({ diff, edgeCondition }: BarDrag, position: number, rowHeight: number) {
  'worklet';
  if (edgeCondition || diff > 0) return rowHeight;
  return diff < 0 ? 0 : position;
}
