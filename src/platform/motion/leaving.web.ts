/** What fades out. The motion library writes these names into its style. */
const leaving = ':is([style*="FadeOut"], [style*="ZoomOut"])';

/** A button that fades out beside its successor would be found twice, by keys and by screen readers. */
function leaveOut({ animationName, target }: AnimationEvent) {
  if (!animationName.includes('Out')) return;
  (target as Element).setAttribute('aria-hidden', 'true');
  (target as Element).setAttribute('inert', '');
}

/**
 * What fades out lets taps through to what lies below. Parts of a closed screen that land in `screens` are
 * hidden. Returns a function that ends this.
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
