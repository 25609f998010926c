import { isScreen, isText } from '../../scripts/phone/layout/kinds';
import { type Phone } from './journeys';
import { around, type Box, isPressed, lookAtFront, type View, wordsIn } from './seen';

const roleOf = ({ props }: View) => props.role ?? props.accessibilityRole ?? '';
const tells = (view: View) => /^(img|image|progressbar)$/.test(roleOf(view)) && view.props.accessibilityLabel;
const isNews = (view: View) => /^(alert|status)$/.test(roleOf(view)) || view.props.accessibilityLiveRegion;

/** The gesture system's buttons have a frame, which takes the touches. */
const isFrame = ({ node }: View) => node?.viewName === 'RNGestureHandlerButton';

/** Names what somebody who listens to the phone would miss, or press though it can't be seen. */
export function findForListeners(phone: Phone) {
  const { reader, screen } = phone;
  const { window, front, gone, places } = lookAtFront(phone);
  const elements = new Set<View>(reader.elementsIn(window));
  const covered = findCovered(phone, window, places);
  const said = reader.said.join('\n');
  const found = new Set<string>();

  for (const view of elements) {
    if (!isPressed(view) && !isFrame(view.parent)) continue;
    const name = reader.nameOf(view);
    const { x, y, width, height } = places.get(view)!;
    const [across, down] = [x + width / 2, y + height / 2];
    const isHere = across > 0 && across < screen.width && down > 0 && down < screen.height;
    if (!name) found.add(`a button without a name stands beside "${wordsBeside(view)}"`);
    else if (isHere && covered.has(view)) found.add(`"${name}" lies behind the screen, and readers press it`);
  }
  for (const view of front) {
    const outer = [view, ...around(view)];
    if (outer.some((one) => gone.has(one))) continue;
    const name = tells(view);
    if (name && !outer.some((one) => elements.has(one))) found.add(`no reader says "${name}"`);
    // A text that others stand around is news if any of them is.
    if (!isText(view.node) || !outer.some(isNews)) continue;
    if (!said.includes(wordsIn(view))) found.add(`"${wordsIn(view)}" is news, and the phone hasn't said it`);
  }
  return [...found];
}

const wordsBeside = (view: View): string => wordsIn(view) || (view.parent ? wordsBeside(view.parent) : '');

/** All that lies behind a view which fills the screen and takes every touch. */
function findCovered({ reader, screen }: Phone, window: View, places: Map<View, Box>) {
  const covered = new Set<View>();
  let isCovered = false;
  const fills = (view: View) => {
    const { x, y, width, height } = places.get(view)!;
    return x < 1 && y < 1 && x + width > screen.width - 1 && y + height > screen.height - 1;
  };
  /** Goes from the front to the back. What a list or a box cuts off covers nothing. */
  function walk(view: View, isCut: boolean) {
    const { display, opacity, overflow = '', pointerEvents, activityState } = view.props ?? {};
    const isGone = display === 'none' || opacity === 0 || (isScreen(view.node) && activityState === 0);
    if (isGone || pointerEvents === 'none') return;
    const isBehind = isCovered;
    const isFull = !isCut && fills(view);
    const cuts = isCut || (!isFull && /hidden|scroll/.test(overflow));
    for (const part of reader.contentsOf(view).toReversed()) walk(part, cuts);
    if (isBehind) covered.add(view);
    else if (isFull && pointerEvents !== 'box-none') isCovered = true;
  }
  walk(window, false);
  return covered;
}
