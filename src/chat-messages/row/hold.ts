import { type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';
import { HOLD } from './holding';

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
export const holdEvents = (onHold: () => void) => ({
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
    // On what can be pressed the Enter key presses.
    if (!isMenuKey && !(key === 'Enter' && target === currentTarget)) return;
    event.preventDefault();
    onHold();
  },
});
