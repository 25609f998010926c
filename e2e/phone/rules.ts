import {
  isDrawing,
  isField,
  isPager,
  isScreen,
  isScroller,
  isText,
  isWindow,
} from '../../scripts/phone/layout/kinds';
import { placesIn } from '../../scripts/phone/layout/places';
import { type Phone } from './journeys';

type Box = { x: number; y: number; width: number; height: number };
interface Move {
  translateX?: number;
  scale?: number;
  scaleY?: number;
}
interface Props {
  text?: string;
  accessibilityLabel?: string;
  accessibilityElementsHidden?: boolean;
  activityState?: number;
  adjustsFontSizeToFit?: boolean;
  borderRadius?: number;
  borderWidth?: number;
  display?: string;
  editable?: boolean;
  importantForAccessibility?: string;
  onClick?: unknown;
  opacity?: number;
  overflow?: string;
  placeholder?: string;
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
interface View {
  node: Drawn;
  props: Props;
  frame: Box;
  parent: View;
  children: View[];
}

/** Letters reach a little beyond their own box, and boxes end between two points of the screen. */
const SLACK = 2;

const wordsIn = (view: View): string =>
  isText(view.node)
    ? textOf(view.node).trim()
    : (view.node?.props.accessibilityLabel ?? (view.children.map(wordsIn).find(Boolean) || ''));
const textOf = ({ props, children }: Drawn): string => props.text ?? children.map(textOf).join('');

const isHidden = ({ node, props }: View) =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  (isScreen(node) && props.activityState === 0) ||
  (isWindow(node) && node.props.visible === false);

const isPressed = ({ node, props }: View) =>
  Boolean(props.onClick) || isField(node) || node.viewName === 'RNGestureHandlerButton';

const isSideways = ({ node, children, frame }: View) =>
  isPager(node) || (isScroller(node) && (children.at(-1)?.frame.width ?? 0) > frame.width + 1);

const movesOf = ({ props }: View) => (Array.isArray(props.transform) ? props.transform : []);
/** A row that is drawn along. A part of its next card shows that there is more. */
const isDrawnAlong = (view: View, screen: { width: number }) =>
  movesOf(view).some(
    ({ translateX }) => translateX || (translateX === 0 && view.frame.width > screen.width + 1),
  );
/** Chats begin at their end. */
const isUpsideDown = (view: View) => movesOf(view).some(({ scale, scaleY }) => scale === -1 || scaleY === -1);

/** Only words count: an address has to break somewhere. */
const isWord = (text: string) => /^[\p{L}\p{M}]{2,}[^\p{L}]*$/u.test(text);

/** What stands in front: the last window, with everything that is seen in it. */
function* seenIn(view: View): Generator<View> {
  if (view.node && isHidden(view)) return;
  if (view.node) yield view;
  if (!isText(view.node) && !isDrawing(view.node)) for (const child of view.children) yield* seenIn(child);
}

function around(view: View) {
  const found: View[] = [];
  for (let one = view.parent; one?.node && !isWindow(one.node); one = one.parent) found.push(one);
  return found;
}

const MOVES = 400;

/** What is wrong on the screen, once what still slides in has arrived. */
export async function lookForFaults(phone: Phone) {
  const first = findFaults(phone);
  if (!first.length) return first;
  await new Promise((done) => setTimeout(done, MOVES));
  return findFaults(phone).filter((fault) => first.includes(fault));
}

/**
 * Names everything on the screen that nobody would see, read or reach as it is meant. Each finding begins with
 * the words that it is about.
 */
function findFaults({ layout, screen, insets }: Phone) {
  const whole = layout.top as unknown as View;
  const places = placesIn(whole) as Map<View, Box>;
  const seen = [...seenIn(whole)];
  const front = seen.slice(
    Math.max(
      0,
      seen.findLastIndex(({ node }) => isWindow(node)),
    ),
  );
  const found = new Set<string>();
  let touching: View | undefined;

  for (const view of front) {
    const place = places.get(view)!;
    const { x, y, width, height } = place;
    const outer = around(view);
    const words = isText(view.node) ? wordsIn(view) : '';
    const fail = (what: string) => found.add(`"${(words || wordsIn(view)).slice(0, 40)}" ${what}`);

    const isAway = [...outer, whole].some((one) => {
      const room = places.get(one)!;
      const clips = one === whole || /hidden|scroll/.test(one.props.overflow ?? '');
      return clips && (x >= room.x + room.width - SLACK || x + width <= room.x + SLACK);
    });
    // Another page, which comes when it is turned to.
    if (isAway) continue;

    if (words && !view.props.adjustsFontSizeToFit) {
      const { parts, mostLines } = layout.wordsIn(view);
      const text = layout.words.breakUp(parts, view.frame.width + 1, mostLines);
      const broken = text.broken.find(isWord);
      if (broken && mostLines !== 1) fail(`breaks within "${broken}"`);
      else if (text.height > view.frame.height + 4) {
        fail(`needs ${round(text.height)} points of height and has ${round(view.frame.height)}`);
      }
    }
    const { borderWidth, borderRadius } = view.props;
    if (borderWidth && borderRadius && x < 1 && x + width > screen.width - 1) touching ??= view;
    if (!words && !isPressed(view)) continue;

    const isRow = outer.some((one) => isSideways(one) || isDrawnAlong(one, screen));
    if (!isRow && (x < -SLACK || x + width > screen.width + SLACK)) {
      fail(`stands beyond the side, from ${round(x)} to ${round(x + width)}`);
    }
    // What is as high as this holds others, or lies behind them.
    if (height > screen.height / 2 || outer.some(isUpsideDown)) continue;
    let [top, end] = [y, y + height];
    for (const one of outer) {
      const scrolled = isScroller(one.node) && layout.scroll(one.node.tag);
      if (!scrolled) continue;
      top += scrolled.at.y;
      end -= Math.max(0, scrolled.size.height - scrolled.room.height - scrolled.at.y);
    }
    const edge = screen.height - insets.bottom;
    if (end > edge + SLACK && y < screen.height)
      fail(`ends at ${round(end)}, and the phone's own edge begins at ${edge}`);
    if (top < -SLACK && y + height > 0) fail(`begins ${round(-top)} above the screen`);
  }
  // The others of a list look the same.
  if (touching)
    found.add(`the card with "${wordsIn(touching).slice(0, 40)}" touches both sides of the screen`);
  return [...found];
}

const round = Math.round;

/** Taps on a field, or on the last one of the screen, and says if the keyboard covers it then. */
export async function lookUnderKeyboard(phone: Phone, field = lastField(phone)) {
  if (!field) return undefined;
  const { place, keyboard } = await phone.tapField(field);
  await phone.closeKeyboard();
  const end = place.y + place.height;
  // Long answers have fields that are higher than the room above the keyboard.
  if (end < keyboard + SLACK || place.height > keyboard / 2) return undefined;
  const { accessibilityLabel, placeholder } = field.props;
  return `the field "${accessibilityLabel ?? placeholder}" ends at ${round(end)}, and the keyboard covers all from ${keyboard}`;
}

function lastField(phone: Phone) {
  const whole = phone.layout.top as unknown as View;
  const places = placesIn(whole) as Map<View, Box>;
  const seen = [...seenIn(whole)];
  return seen
    .slice(
      Math.max(
        0,
        seen.findLastIndex(({ node }) => isWindow(node)),
      ),
    )
    .filter(
      (view) => isField(view.node) && view.props.editable !== false && isAcross(places.get(view)!, phone),
    )
    .toSorted((one, other) => places.get(one)!.y - places.get(other)!.y)
    .at(-1)?.node;
}
const isAcross = ({ x, width }: Box, { screen }: Phone) => x + width > 0 && x < screen.width;
