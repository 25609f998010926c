/** The element that scrolls the list: its own scroll view, or one around it when the list has room for all its rows. */
function scrollingFrame(scroller: HTMLElement) {
  for (let node: HTMLElement | null = scroller; node; node = node.parentElement) {
    const isScrolled = node.scrollHeight > node.clientHeight + 1;
    if (isScrolled && /auto|scroll/.test(getComputedStyle(node).overflowY)) return node;
  }
  return scroller;
}

/** Which part of an element of the list is in sight, in pixels from its top; nothing on a hidden screen. */
export function visiblePart(scroller: HTMLElement, element = scroller.firstElementChild) {
  const box = element?.getBoundingClientRect();
  const frame = scrollingFrame(scroller).getBoundingClientRect();
  if (!box || !frame.height) return undefined;
  return { top: frame.top - box.top, bottom: frame.bottom - box.top, end: box.height };
}

/** Calls back whenever the visible part may have changed. */
export function watchVisiblePart(scroller: HTMLElement, changed: () => void) {
  const scrolled = (event: Event) => {
    if (event.target instanceof Node && event.target.contains(scroller)) changed();
  };
  // Scroll events don't bubble, but those of every scroll view around the list pass here on their way down.
  document.addEventListener('scroll', scrolled, { capture: true, passive: true });
  // Missing only where pages are not laid out, as in unit tests.
  const resized = typeof ResizeObserver === 'undefined' ? undefined : new ResizeObserver(changed);
  resized?.observe(scroller);
  if (scroller.firstElementChild) resized?.observe(scroller.firstElementChild);
  return () => {
    document.removeEventListener('scroll', scrolled, { capture: true });
    resized?.disconnect();
  };
}
