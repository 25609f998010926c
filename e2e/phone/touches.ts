import { isDrawing, isField, isScroller, isText } from '../../scripts/phone/layout/kinds';
import { standsIn } from '../../scripts/phone/layout/places';
import { type Phone } from './journeys';
import { around, type Box, isPressed, lookAtFront, nameOf, type View, wordsIn } from './seen';

/** In how many columns and rows a button is touched. */
const [COLUMNS, ROWS] = [6, 4];
/** Less than this part of a button may be out of reach: some have another one in a corner. */
const LOST = 0.2;

/** Names what can be seen, but not pressed as it is meant, and what has vanished although it stands in sight. */
export function findOutOfReach(phone: Phone) {
  const { window, front, gone, places } = lookAtFront(phone);
  const touches = phone.layout.touches.lookAt();
  const found = new Set<string>();
  for (const view of front) {
    if (!isPressed(view)) continue;
    const touched = pointsIn(places.get(view)!).filter((at) => touches.isFor(view, window, at));
    const takers = touched.map(touches.touchedAt).filter((taker) => !standsIn(taker, view));
    if (takers.length <= touched.length * LOST) continue;
    const names = [...new Set(takers.map((taker) => (taker ? `"${nameOf(taker)}"` : 'nothing')))];
    found.add(
      `"${nameOf(view)}" can be seen, and touches on it are lost (to ${names.slice(0, 3).join(', ')})`,
    );
  }
  for (const view of gone) {
    const list = around(view).find(({ node }) => isScroller(node));
    const seen = list && findSeen(view, places, places.get(list)!);
    if (seen) found.add(`"${nameOf(seen)}" vanishes in sight, since its frame has left the list`);
  }
  return [...found];
}

const pointsIn = ({ x, y, width, height }: Box) =>
  Array.from({ length: COLUMNS * ROWS }, (_, at) => ({
    x: x + (width * ((at % COLUMNS) + 0.5)) / COLUMNS,
    y: y + (height * (Math.floor(at / COLUMNS) + 0.5)) / ROWS,
  }));

/** The first thing within a view that shows something in this room. */
function findSeen(view: View, places: Map<View, Box>, room: Box): View | undefined {
  if (view.props.display === 'none' || view.props.opacity === 0) return undefined;
  const { x, y, width, height } = places.get(view)!;
  const isHere =
    x < room.x + room.width - 1 &&
    x + width > room.x + 1 &&
    y < room.y + room.height - 1 &&
    y + height > room.y + 1;
  const shows = isText(view.node) || isField(view.node) || isDrawing(view.node) || isPressed(view);
  if (isHere && shows && wordsIn(view)) return view;
  if (isText(view.node)) return undefined;
  for (const child of view.children) {
    const found = findSeen(child, places, room);
    if (found) return found;
  }
  return undefined;
}
