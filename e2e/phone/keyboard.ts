import { isField, isScroller } from '../../scripts/phone/layout/kinds';
import { type Phone } from './journeys';
import { around, type Box, lookAtFront, type View } from './seen';

/** Less of a field than this is none. */
const LINE = 16;

/** Taps on a field, or on the last one of the screen, and says if it can't be seen above the keyboard then. */
export async function lookUnderKeyboard(phone: Phone, node = lastField(phone)) {
  if (!node) return undefined;
  const keyboard = await phone.tapField(node);
  const { places } = lookAtFront(phone);
  const field = [...places.keys()].find((view) => view.node?.tag === node.tag);
  await phone.closeKeyboard();
  const { accessibilityLabel, placeholder } = node.props;
  const name = `the field "${accessibilityLabel ?? placeholder}"`;
  // The keyboard makes some forms lower, until nothing is left of them.
  if (!field || heightSeen(field, places) < LINE) return `nothing is seen of ${name} above the keyboard`;

  const { y, height } = places.get(field)!;
  // Long answers have fields that are higher than the room above the keyboard.
  if (y + height < keyboard + 2 || height > keyboard / 2) return undefined;
  return `${name} ends at ${Math.round(y + height)}, and the keyboard covers all from ${keyboard}`;
}

/** How much of a view is left within the lists and boxes around it. */
function heightSeen(view: View, places: Map<View, Box>) {
  const { y, height } = places.get(view)!;
  const rooms = around(view)
    .filter(({ node, props }) => isScroller(node) || props.overflow === 'hidden')
    .map((one) => places.get(one)!);
  const top = Math.max(y, ...rooms.map((room) => room.y));
  return Math.min(y + height, ...rooms.map((room) => room.y + room.height)) - top;
}

function lastField(phone: Phone) {
  const { front, places } = lookAtFront(phone);
  const isAcross = ({ x, width }: Box) => x + width > 0 && x < phone.screen.width;
  return front
    .filter((view) => isField(view.node) && view.props.editable !== false && isAcross(places.get(view)!))
    .toSorted((one, other) => places.get(one)!.y - places.get(other)!.y)
    .at(-1)?.node;
}
