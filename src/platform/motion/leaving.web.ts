/** As the motion library names them in the style of what it lets go. */
const leaving = ':is([style*="FadeOut"], [style*="ZoomOut"])';

/** A button that fades out while its successor stands there already would be found twice, by keys and screen readers. */
function leaveOut({ animationName, target }: AnimationEvent) {
  if (!animationName.includes('Out')) return;
  (target as Element).setAttribute('aria-hidden', 'true');
  (target as Element).setAttribute('inert', '');
}

/**
 * What fades out takes no taps: they are meant for what lies below. Parts of a closed screen, which come to lie in the
 * place of all screens, aren't to be seen any more. Gives a function that ends this.
 */
export function letTapsThroughLeaving(screens: string) {
  const style = document.createElement('style');
  const closed = `#${screens} > [style*="Out"]`;
  style.textContent = [
    `html ${leaving}, html ${leaving} * { pointer-events: none !important; }`,
    `${closed}, ${closed} * { visibility: hidden !important; }`,
  ].join('\n');
  document.head.append(style);
  document.addEventListener('animationstart', leaveOut);
  return () => {
    style.remove();
    document.removeEventListener('animationstart', leaveOut);
  };
}
