/** Hears Escape. The back button is up to whoever keeps the browser's history. */
export function listen(press: () => boolean) {
  const onKeyUp = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) press();
  };
  window.addEventListener('keyup', onKeyUp);
  return () => window.removeEventListener('keyup', onKeyUp);
}
