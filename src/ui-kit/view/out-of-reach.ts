import { useLayoutEffect, useRef } from 'react';
import { type View } from 'react-native';

const holders = new WeakMap<Element, Set<unknown>>();

/**
 * Keeps fingers, keys and screen readers out of an element until every holder has let it go: a page can lie
 * below a sheet and another screen at once.
 */
export function holdBack(element: Element, holder: unknown) {
  const all = holders.get(element) ?? new Set();
  holders.set(element, all.add(holder));
  element.setAttribute('inert', '');
}

export function letGo(element: Element, holder: unknown) {
  const all = holders.get(element);
  all?.delete(holder);
  if (!all?.size) element.removeAttribute('inert');
}

/** The `ref` of a view that can't be reached while `isOut` is set. On phones the views do this themselves. */
export function useOutOfReach(isOut: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element = ref.current as unknown as Partial<Element> | null;
    if (!isOut || !element?.setAttribute) return;
    holdBack(element as Element, ref);
    return () => letGo(element as Element, ref);
  }, [isOut]);
  return ref;
}
