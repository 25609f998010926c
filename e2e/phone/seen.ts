import { isDrawing, isField, isPager, isScroller, isText, isWindow } from '../../scripts/phone/layout/kinds';
import { placesIn } from '../../scripts/phone/layout/places';
import { type Phone } from './journeys';

/** What somebody sees on the phone: its views, their places, and what kinds of views they are. */

export type Box = { x: number; y: number; width: number; height: number };
interface Move {
  translateX?: number;
  scale?: number;
  scaleY?: number;
}
interface Props {
  text?: string;
  accessibilityLabel?: string;
  accessibilityLiveRegion?: string;
  accessibilityRole?: string;
  accessibilityElementsHidden?: boolean;
  activityState?: number;
  adjustsFontSizeToFit?: boolean;
  borderRadius?: number;
  borderWidth?: number;
  display?: string;
  editable?: boolean;
  importantForAccessibility?: string;
  multiline?: boolean;
  numberOfLines?: number;
  onClick?: unknown;
  opacity?: number;
  overflow?: string;
  placeholder?: string;
  pointerEvents?: string;
  role?: string;
  transform?: Move[];
  visible?: boolean;
}
interface Drawn {
  tag: number;
  viewName: string;
  props: Props;
  children: Drawn[];
}
/** What the phone's layout knows of a view. Its properties include what animations have changed. */
export interface View {
  node: Drawn;
  props: Props;
  frame: Box;
  parent: View;
  children: View[];
}

export const wordsIn = (view: View): string =>
  isText(view.node)
    ? textOf(view.node).trim()
    : (view.node?.props.accessibilityLabel ?? (view.children.map(wordsIn).find(Boolean) || ''));
/** Enough of its words to find a view again. */
export const nameOf = (view: View) => wordsIn(view).replace(/\s+/g, ' ').slice(0, 40);
const textOf = ({ props, children }: Drawn): string => props.text ?? children.map(textOf).join('');

/** Pages behind others are kept from readers, and so are decorations. */
const isKeptFromReaders = ({ props }: View) =>
  props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

export const isPressed = ({ node, props }: View) =>
  Boolean(props.onClick) || isField(node) || node.viewName === 'RNGestureHandlerButton';

export const isSideways = ({ node, children, frame }: View) =>
  isPager(node) || (isScroller(node) && (children.at(-1)?.frame.width ?? 0) > frame.width + 1);

const movesOf = ({ props }: View) => (Array.isArray(props.transform) ? props.transform : []);
/** A row that is drawn along. A part of its next card shows that there is more. */
export const isDrawnAlong = (view: View, screen: { width: number }) =>
  movesOf(view).some(
    ({ translateX }) => translateX || (translateX === 0 && view.frame.width > screen.width + 1),
  );
/** Chats begin at their end. */
export const isUpsideDown = (view: View) =>
  movesOf(view).some(({ scale, scaleY }) => scale === -1 || scaleY === -1);

export function around(view: View) {
  const found: View[] = [];
  for (let one = view.parent; one?.node && !isWindow(one.node); one = one.parent) found.push(one);
  return found;
}

/** What stands in front: the last window, with everything that is seen in it, and the places of all views. */
export function lookAtFront({ layout }: Phone) {
  const whole = layout.top as unknown as View;
  const { isPutAside, takenOut, windows } = layout.stacking;
  const window: View = windows().at(-1) ?? whole;
  const front: View[] = [];
  /** What only eyes can see, such as figures that roll. Pages behind others are among it. */
  const unread: View[] = [];
  /** What Android has taken out of its lists. It is there again once it is scrolled to. */
  const gone = new Set<View>();
  function walk(view: View, found: View[]) {
    if (view.node) {
      if (isPutAside(view) || view.props.opacity === 0) return;
      found.push(view);
    }
    takenOut(view).forEach((one: View) => gone.add(one));
    if (isText(view.node) || isDrawing(view.node)) return;
    for (const child of view.children) walk(child, isKeptFromReaders(child) ? unread : found);
  }
  walk(window, front);
  return { whole, window, front, unread, gone, places: placesIn(whole) as Map<View, Box> };
}
