/** The element that scrolls a list: its own scroll view, or one around it when the list has room for all its rows. */
function scrollingFrame(scroller: HTMLElement) {
  for (let node: HTMLElement | null = scroller; node; node = node.parentElement) {
    const isScrolled = node.scrollHeight > node.clientHeight + 1;
    if (isScrolled && /auto|scroll/.test(getComputedStyle(node).overflowY)) return node;
  }
  return scroller;
}

/** Reports what comes into the visible part of a list, or leaves it. The margin makes that part larger. */
export function visiblePartObserver(
  scroller: HTMLElement,
  rootMargin: string,
  report: IntersectionObserverCallback,
) {
  // Missing only where pages are not laid out, as in unit tests.
  if (typeof IntersectionObserver === 'undefined') return undefined;
  return new IntersectionObserver(report, { root: scrollingFrame(scroller), rootMargin });
}
