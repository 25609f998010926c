/** Hears Escape only. The navigation handles the back button through the browser's history. */
export function listen(press: () => boolean) {
  const onKeyUp = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) press();
  };
  window.addEventListener('keyup', onKeyUp);
  return () => window.removeEventListener('keyup', onKeyUp);
}
