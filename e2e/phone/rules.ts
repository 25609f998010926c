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
  type View,
  wordsIn,
} from './seen';

/** Letters reach a little beyond their own box, and boxes end between two points of the screen. */
const SLACK = 2;

/** Only words count: an address has to break somewhere. */
const isWord = (text: string) => /^[\p{L}\p{M}]{2,}[^\p{L}]*$/u.test(text);

const MOVES = 400;

/** What is wrong on the screen, once what still slides in has arrived. */
export async function lookForFaults(phone: Phone) {
  const find = () => [...findFaults(phone), ...findForListeners(phone)];
  const first = find();
  if (!first.length) return first;
  await new Promise((done) => setTimeout(done, MOVES));
  return find().filter((fault) => first.includes(fault));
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
