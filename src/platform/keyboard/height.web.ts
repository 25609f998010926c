/** Browser bars that slide in and out change the visible part too, but by less than any keyboard. */
const SMALLEST_KEYBOARD = 120;

/** No browser reports its keyboard, but the visible part of the page shrinks by it. */
function measure() {
  const visible = typeof window === 'undefined' ? null : window.visualViewport;
  if (!visible || visible.scale > 1.01) return 0;
  const covered = Math.round(window.innerHeight - visible.height - visible.offsetTop);
  return covered >= SMALLEST_KEYBOARD ? covered : 0;
}

let watchers = 0;
let height = 0;

/** Measuring makes the browser lay out the page: it is done once for each change, not for each drawing. */
export const keyboardHeight = () => (watchers ? height : measure());

export function watchKeyboard(changed: () => void) {
  const visible = window.visualViewport;
  const follow = () => {
    height = measure();
    changed();
  };
  if (!watchers) height = measure();
  watchers += 1;
  visible?.addEventListener('resize', follow);
  visible?.addEventListener('scroll', follow);
  return () => {
    watchers -= 1;
    visible?.removeEventListener('resize', follow);
    visible?.removeEventListener('scroll', follow);
  };
}
