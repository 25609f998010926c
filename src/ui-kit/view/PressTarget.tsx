import { type KeyboardEvent } from 'react';
import { StyleSheet, TouchableOpacity, View, type Insets, type ViewStyle } from 'react-native';
import { TOUCH } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { PlainView } from './Plain';
import { type TouchableProps } from './Touchable';

const keys = { onKeyDownCapture: pressByKey };

/** In a browser. The gesture system's own target can't be pressed by keyboard there. */
export function PressTarget({ gestureHandler: _, children, style, ...rest }: TouchableProps) {
  const { BlueBase } = useColors();
  // Browsers draw the ring themselves when the focus comes by keyboard.
  const ring = { outlineColor: BlueBase, outlineWidth: 2, outlineOffset: 2 };
  // Browsers announce what is selected among tabs and options only. Of buttons they say which one is pressed.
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

/** Browsers know no hit slop: an empty frame inside the target takes the taps that fall beside the drawing. */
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

/** How far a side has to reach out. Percentages are those of the target. */
const missing = `min(0px, calc(50% - ${TOUCH / 2}px))`;

/** Controls that come in groups, and the group's own role. */
const groups: Record<string, string> = { menuitem: 'menu', radio: 'radiogroup', tab: 'tablist' };
const pressed = ['checkbox', 'switch', ...Object.keys(groups)];
const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** Left and right go by what is seen, whichever way the language runs. */
const leftToRight = (a: Element, b: Element) =>
  a.getBoundingClientRect().left - b.getBoundingClientRect().left;

/**
 * Buttons hear the space bar by themselves; it presses other controls too. Within a group the arrow keys lead from
 * one control to the next, which is what screen readers tell people to use.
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
  // Makes no layer of its own, so that the area below can lie behind its neighbours.
  target: { zIndex: 'auto' } as unknown as ViewStyle,
  /** Makes small targets large enough for a finger and takes nothing away from those around them. */
  least: {
    position: 'absolute',
    zIndex: -1,
    top: missing,
    bottom: missing,
    left: missing,
    right: missing,
  } as unknown as ViewStyle,
});
