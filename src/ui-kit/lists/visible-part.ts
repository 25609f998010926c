/** The element that scrolls a list: its own scroll view, or one around it if the list shows all its rows. */
function scrollingFrame(scroller: HTMLElement) {
  for (let node: HTMLElement | null = scroller; node; node = node.parentElement) {
    const isScrolled = node.scrollHeight > node.clientHeight + 1;
    if (isScrolled && /auto|scroll/.test(getComputedStyle(node).overflowY)) return node;
  }
  return scroller;
}

/** Reports rows that come into the visible part of a list, or leave it. The margin makes that part larger. */
export function visiblePartObserver(
  scroller: HTMLElement,
  rootMargin: string,
  report: IntersectionObserverCallback,
) {
  // Only missing where pages have no layout, as in unit tests.
  if (typeof IntersectionObserver === 'undefined') return undefined;
  return new IntersectionObserver(report, { root: scrollingFrame(scroller), rootMargin });
}
