/** As the motion library names them in the style of what it lets go. */
const leaving = ':is([style*="FadeOut"], [style*="ZoomOut"])';

/**
 * Parts of a closed screen fade out over the one below, for which a tap is meant by then. Gives a function that ends
 * this.
 */
export function letTapsThroughLeaving() {
  const style = document.createElement('style');
  style.textContent = `html ${leaving}, html ${leaving} * { pointer-events: none !important; }`;
  document.head.append(style);
  return () => style.remove();
}
