import { isField, isScroller, isText } from '../../scripts/phone/layout/kinds';
import { type Phone } from './journeys';
import { findForListeners } from './readers';
import {
  around,
  isDrawnAlong,
  isPressed,
  isSideways,
  isUpsideDown,
  lookAtFront,
  nameOf,
  type View,
  wordsIn,
} from './seen';
import { findOutOfReach } from './touches';

/** Letters reach a little beyond their own box, and boxes end between two points of the screen. */
const SLACK = 2;

/** Only words count: an address has to break somewhere. */
const isWord = (text: string) => /^[\p{L}\p{M}]{2,}[^\p{L}]*$/u.test(text);

/** Milliseconds between two looks at a screen on which something may still move, and how many there are at most. */
const [MOVES, LOOKS] = [400, 5];

/** Figures, and what stands in brackets at the end of a finding, may change while the screen moves. */
const subjectOf = (fault: string) => fault.replace(/ \(to .*\)$|\d+/g, '');

const findBelow = (phone: Phone) => [...findCutTexts(phone), ...findOutOfReach(phone)];
const findAll = (phone: Phone) => [...findFaults(phone), ...findForListeners(phone), ...findBelow(phone)];

/** What is wrong on the screen, once what still slides in has arrived. */
export async function lookForFaults(phone: Phone, find = findAll) {
  let before: string[] = [];
  let faults = find(phone);
  // Some animations never end.
  for (let looks = 1; faults.length && faults.join() !== before.join() && looks < LOOKS; looks += 1) {
    await new Promise((done) => setTimeout(done, MOVES));
    [before, faults] = [faults, find(phone)];
  }
  const known = before.map(subjectOf);
  return faults.filter((fault) => known.includes(subjectOf(fault)));
}

/** Where lists are scrolled to, in screens: down, up again in two goes, which brings some headers back, and to the end. */
const WAYS = [[1.5], [1.3, 1.1], [Infinity]];

/** Looks at what a screen shows while its lists are scrolled. A finger would also move what lies around them. */
export async function lookForFaultsBelow(phone: Phone) {
  const isLong = ({ node, frame, children }: View) =>
    isScroller(node) && (children.at(-1)?.frame.height ?? 0) > frame.height + 1;
  const lists = lookAtFront(phone).front.filter(isLong);
  const reached = () => lists.map(({ node }) => phone.layout.scroll(node.tag)?.at.y).join();
  const faults: string[] = [];
  for (const way of WAYS) {
    const before = reached();
    for (const place of way) {
      for (const { node } of lists) phone.scrollTo(node, { y: place * phone.screen.height });
    }
    // Most lists are short.
    if (reached() === before) continue;
    await phone.rest();
    faults.push(...(await lookForFaults(phone, findBelow)));
  }
  return faults;
}

/**
 * Names everything on the screen that nobody would see, read or reach as it is meant. Each finding begins with
 * the words that it is about.
 */
function findFaults(phone: Phone) {
  const { layout, screen, insets } = phone;
  const { whole, front, places } = lookAtFront(phone);
  const found = new Set<string>();
  let touching: View | undefined;

  for (const view of front) {
    const place = places.get(view)!;
    const { x, y, width, height } = place;
    const outer = around(view);
    const words = isText(view.node) ? wordsIn(view) : '';
    const fail = (what: string) => found.add(`"${nameOf(view)}" ${what}`);

    const isAway = [...outer, whole].some((one) => {
      const room = places.get(one)!;
      const clips = one === whole || /hidden|scroll/.test(one.props.overflow ?? '');
      return clips && (x >= room.x + room.width - SLACK || x + width <= room.x + SLACK);
    });
    // Another page, which comes when it is turned to.
    if (isAway) continue;

    const broken = words && linesOf(phone, view).broken.find(isWord);
    const cut = words && cutOf(phone, view);
    if (broken && view.props.numberOfLines !== 1) fail(`breaks within "${broken}"`);
    else if (cut) fail(cut);
    const holder = outer.find(({ node, props }) => isScroller(node) || props.overflow === 'hidden');
    if (words && holder && !isScroller(holder.node)) {
      const room = places.get(holder)!;
      const over = Math.max(room.y - y, y + height - room.y - room.height);
      if (over > 2 * SLACK) fail(`is cut off by its box, by ${round(over)} points`);
    }
    if (isField(view.node) && view.props.multiline && view.props.numberOfLines === 1) {
      fail('is a field for several lines and shows only one');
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

/** Names texts on the screen of which a part is missing, also those that no reader says, such as figures that roll. */
function findCutTexts(phone: Phone) {
  const { window, front, unread } = lookAtFront(phone);
  const touches = phone.layout.touches.lookAt();
  return [...front, ...unread].flatMap((view) => {
    // What is a single point wide is only there for readers.
    const cut = isText(view.node) && view.frame.width > SLACK && cutOf(phone, view);
    // Digits that roll are moved out of the box through which they are seen.
    const box = around(view).find(({ props }) => props.overflow === 'hidden') ?? view;
    return cut && touches.isInSight(box, window) ? [`"${nameOf(view)}" ${cut}`] : [];
  });
}

function linesOf({ layout }: Phone, view: View) {
  const { parts, mostLines } = layout.wordsIn(view);
  // The phone makes letters smaller until they fit, if it is told to.
  const room = view.props.adjustsFontSizeToFit ? Infinity : view.frame.width + 1;
  return layout.words.breakUp(parts, room, mostLines);
}

/** A phone draws only the lines of a text that fit. */
function cutOf(phone: Phone, view: View) {
  const { height } = linesOf(phone, view);
  if (view.props.adjustsFontSizeToFit || height <= view.frame.height + 0.5) return undefined;
  return `needs ${round(height)} points of height and has ${round(view.frame.height)}`;
}
