/** Browser bars that slide in and out also change the visible part; no keyboard is this low. */
const SMALLEST_KEYBOARD = 120;

/** No browser reports its keyboard, but the visible part of the page shrinks by it. */
export function keyboardHeight() {
  const visible = typeof window === 'undefined' ? null : window.visualViewport;
  if (!visible || visible.scale > 1.01) return 0;
  const covered = Math.round(window.innerHeight - visible.height - visible.offsetTop);
  return covered >= SMALLEST_KEYBOARD ? covered : 0;
}

export function watchKeyboard(changed: () => void) {
  const visible = window.visualViewport;
  visible?.addEventListener('resize', changed);
  visible?.addEventListener('scroll', changed);
  return () => {
    visible?.removeEventListener('resize', changed);
    visible?.removeEventListener('scroll', changed);
  };
}
