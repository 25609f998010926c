/** Browsers refuse to vibrate before the first touch, and some can't at all; neither is worth a word. */
function buzz(milliseconds: number) {
  if (typeof navigator !== 'undefined' && navigator.userActivation?.hasBeenActive !== false) {
    navigator.vibrate?.(milliseconds);
  }
}

export const softTap = () => buzz(10);

export const vibrate = (milliseconds = 300) => buzz(milliseconds);
