/** Hears Escape. The back button belongs to the browser's history, which the navigation keeps. */
export function listen(press: () => boolean) {
  const onKeyUp = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) press();
  };
  window.addEventListener('keyup', onKeyUp);
  return () => window.removeEventListener('keyup', onKeyUp);
}
