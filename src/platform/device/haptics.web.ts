/** Browsers refuse to vibrate before the first touch, and some can't at all. Neither is worth an error. */
export function softTap() {
  if (typeof navigator !== 'undefined' && navigator.userActivation?.hasBeenActive !== false) {
    navigator.vibrate?.(10);
  }
}
