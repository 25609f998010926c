import { type KeyboardEvent } from 'react';
import { StyleSheet, TouchableOpacity, View, type Insets, type ViewStyle } from 'react-native';
import { TOUCH } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { PlainView } from './Plain';
import { type TouchableProps } from './Touchable';

const keys = { onKeyDownCapture: pressByKey };

/** The touch target for browsers. There the gesture system's own target can't be pressed by keyboard. */
export function PressTarget({ gestureHandler: _, children, style, ...rest }: TouchableProps) {
  const { BlueBase } = useColors();
  // Browsers only draw the ring when the focus comes by keyboard.
  const ring = { outlineColor: BlueBase, outlineWidth: 2, outlineOffset: 2 };
  // Browsers only announce what is selected among tabs and options. Of a button they say that it is pressed.
  const isChoice = rest.accessibilityRole === 'button' && !rest.role && rest['aria-selected'] !== undefined;
  const choice = isChoice ? { 'aria-selected': undefined, 'aria-pressed': rest['aria-selected'] } : undefined;
  return (
    <TouchableOpacity {...rest} {...choice} {...keys} style={[ring, styles.target, style]}>
      <HitArea slop={rest.hitSlop} />
      <PlainView style={styles.least} />
      {children}
    </TouchableOpacity>
  );
}

/** Browsers have no hit slop. So an empty frame inside the target takes the taps beside the drawing. */
function HitArea({ slop }: { slop: Insets | number | null | undefined }) {
  if (!slop) return null;
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return <View style={[styles.frame, { top: -top, bottom: -bottom, left: -left, right: -right }]} />;
}

/** How far each side of the area has to reach out. The percentages are those of the target. */
const missing = `min(0px, calc(50% - ${TOUCH / 2}px))`;

/** Controls that stand in groups, with the role of the group. */
const groups: Record<string, string> = { menuitem: 'menu', radio: 'radiogroup', tab: 'tablist' };
const pressed = ['checkbox', 'switch', ...Object.keys(groups)];
const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** Left and right are those on the screen, in both languages. */
const leftToRight = (a: Element, b: Element) =>
  a.getBoundingClientRect().left - b.getBoundingClientRect().left;

/**
 * Only buttons hear the space bar by themselves, so this lets it press other controls too. Within a group the
 * arrow keys move to the next control, as screen readers tell people.
 */
function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, target, currentTarget } = event;
  const role = currentTarget.getAttribute('role') ?? '';
  if (target !== currentTarget || !pressed.includes(role)) return;
  if (key === ' ') {
    event.preventDefault();
    if (!event.repeat) currentTarget.click();
    return;
  }
  const step = steps[key];
  const group = currentTarget.closest(`[role="${groups[role]}"]`);
  if (!step || !group) return;
  event.preventDefault();
  const members = [...group.querySelectorAll<HTMLElement>(`[role="${role}"]`)];
  if (key === 'ArrowLeft' || key === 'ArrowRight') members.sort(leftToRight);
  members.at((members.indexOf(currentTarget) + step) % members.length)?.focus();
}

const styles = StyleSheet.create({
  frame: { position: 'absolute' },
  // Without a layer of its own, the area below can lie behind the neighbours.
  target: { zIndex: 'auto' } as unknown as ViewStyle,
  /** Makes small targets large enough for a finger, without covering those around them. */
  least: {
    position: 'absolute',
    zIndex: -1,
    top: missing,
    bottom: missing,
    left: missing,
    right: missing,
  } as unknown as ViewStyle,
});
