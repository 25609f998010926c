type Entry = { handler: () => boolean | null | undefined };

const entries: Entry[] = [];

/** A system modal handles Escape on the document and stops it there, so that it never reaches the window. */
function onKeyUp(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return;
  for (const { handler } of entries.toReversed()) {
    if (handler()) return;
  }
}

export function listen(handler: Entry['handler']) {
  const entry = { handler };
  if (!entries.length) window.addEventListener('keyup', onKeyUp);
  entries.push(entry);
  return () => {
    const at = entries.indexOf(entry);
    if (at < 0) return;
    entries.splice(at, 1);
    if (!entries.length) window.removeEventListener('keyup', onKeyUp);
  };
}
