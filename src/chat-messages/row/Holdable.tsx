import { type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { LIGHT_COLORS } from '@/foundation/theme';
import { PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type HoldableProps, HOLD } from './holding';

/** Phones would mark a word under the finger that holds a message. */
const isTouched = typeof matchMedia === 'function' && matchMedia('(pointer: coarse)').matches;

/**
 * A message that can be held, and pressed when it leads somewhere. The arrow keys of `MessageList` find it by
 * its mark.
 */
export function Holdable({ onHold, onPress, label, isBusy, style, children }: HoldableProps) {
  const box = [styles.box, isTouched && styles.unmarked, style];
  const rest = { ...holdEvents(onHold), dataSet: { message: '' }, tabIndex: -1 } as object;
  if (!onPress) {
    return (
      <PlainView {...rest} style={box}>
        {children}
      </PlainView>
    );
  }
  return (
    <PlainView {...rest} style={box}>
      <Touchable
        aria-label={label}
        aria-busy={isBusy}
        activeOpacity={0.7}
        onPress={onPress}
        style={styles.target}
      >
        {children}
      </Touchable>
    </PlainView>
  );
}

/** A finger that moves further than this scrolls, and a mouse marks a text. */
const STILL = 10;

/** There is only one at a time, so that no row has to keep anything for it. */
let held: { timer: ReturnType<typeof setTimeout>; x: number; y: number; isDone: boolean } | undefined;

function letGo() {
  if (held && !held.isDone) {
    clearTimeout(held.timer);
    held = undefined;
  }
}

/** What a browser tells about a message that is held, by finger, mouse or keyboard. */
const holdEvents = (onHold: () => void) => ({
  onPointerDown({ button, clientX, clientY }: PointerEvent) {
    letGo();
    held = undefined;
    if (button !== 0) return;
    const timer = setTimeout(() => {
      if (held) held.isDone = true;
      onHold();
    }, HOLD);
    held = { timer, x: clientX, y: clientY, isDone: false };
  },
  onPointerMove({ clientX, clientY }: PointerEvent) {
    if (held && Math.hypot(clientX - held.x, clientY - held.y) > STILL) letGo();
  },
  onPointerUp: letGo,
  onPointerLeave: letGo,
  onPointerCancel: letGo,
  /** The click at the end of it would open the message as well. */
  onClickCapture(event: MouseEvent) {
    if (!held?.isDone) return;
    held = undefined;
    event.preventDefault();
    event.stopPropagation();
  },
  /** Phones answer a held text with a menu of their own. */
  onContextMenu(event: MouseEvent) {
    if (held) event.preventDefault();
  },
  onKeyDown(event: KeyboardEvent) {
    const { key, shiftKey, target, currentTarget } = event;
    const isMenuKey = key === 'ContextMenu' || (shiftKey && key === 'F10');
    // Enter holds the message, unless the focus is on something in it that Enter presses.
    if (!isMenuKey && !(key === 'Enter' && target === currentTarget)) return;
    event.preventDefault();
    onHold();
  },
});

const styles = StyleSheet.create({
  // Browsers draw the ring when the message is reached by keyboard.
  box: { position: 'relative', outlineColor: LIGHT_COLORS.BlueBase, outlineWidth: 2, outlineOffset: 2 },
  unmarked: { userSelect: 'none', WebkitTouchCallout: 'none' } as ViewStyle,
  target: { alignItems: 'inherit' as 'center' },
});
