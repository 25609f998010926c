import { useLayoutEffect, type RefObject } from 'react';
import { type View } from 'react-native';
import { DRAG_START } from './sheet-motion';

/** How many open sheets keep an element out of reach. */
const held = new Map<Element, number>();

function hold(element: Element, change: 1 | -1) {
  const count = (held.get(element) ?? 0) + change;
  if (count) held.set(element, count);
  else held.delete(element);
  element.toggleAttribute('inert', count > 0);
}

/** What the sheet covers. Notices of the page stay above every sheet and within reach. */
function covered(layer: Element) {
  const root = layer.closest('body > *');
  const front = layer.parentElement?.closest('[aria-modal="true"]') ? root : layer;
  const siblings = [...(front?.parentElement?.children ?? [])];
  return siblings.filter((element) => element !== front && !element.matches('[role="status"], script'));
}

function nameOf(layer: Element) {
  const heading = layer.querySelector('h1, h2, h3, [role="heading"]');
  const texts = document.createTreeWalker(heading ?? layer, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode.textContent?.trim();
    if (text) return text;
  }
  return '';
}

/** Phones take a press back when it turns into a drag; a browser lets it go on and end as a click. */
function takeBackDraggedPresses(layer: HTMLElement) {
  let pressedAt: number | undefined;
  let isDrag = false;
  const press = ({ clientY }: PointerEvent) => {
    pressedAt = clientY;
    isDrag = false;
  };
  const move = ({ clientY }: PointerEvent) => {
    if (pressedAt === undefined || isDrag || Math.abs(clientY - pressedAt) < DRAG_START) return;
    isDrag = true;
    // Touch targets let go of a press when what they lie in scrolls.
    layer.dispatchEvent(new Event('scroll'));
  };
  const release = () => (pressedAt = undefined);
  const click = (event: MouseEvent) => {
    // Presses by keyboard count no clicks.
    if (isDrag && event.detail) event.stopPropagation();
  };
  layer.addEventListener('pointerdown', press, true);
  layer.addEventListener('pointermove', move, true);
  layer.addEventListener('pointerup', release, true);
  layer.addEventListener('click', click, true);
}

/**
 * Makes the layer of a sheet a dialog to the browser: named by its heading or first text, with the focus inside and
 * the page behind out of reach, until it goes and the focus returns.
 */
export function useDialog(ref: RefObject<View | null>) {
  useLayoutEffect(() => {
    const layer = ref.current as unknown as HTMLElement | null;
    if (!layer) return;
    const before = document.activeElement;

    // A system modal around the sheet is a dialog already; a second one inside it would be read out twice.
    const systemModal = layer.parentElement?.closest<HTMLElement>('[aria-modal="true"]');
    const behind = covered(layer);
    if (!systemModal) {
      layer.setAttribute('role', 'dialog');
      layer.setAttribute('aria-modal', 'true');
    }
    const dialog = systemModal ?? layer;
    const setName = () => dialog.setAttribute('aria-label', nameOf(layer));
    setName();
    const contents = new MutationObserver(setName);
    contents.observe(layer, { childList: true, subtree: true, characterData: true });

    takeBackDraggedPresses(layer);
    layer.tabIndex = -1;
    layer.style.outline = 'none';
    if (!layer.contains(before)) layer.focus({ preventScroll: true });
    behind.forEach((element) => hold(element, 1));

    return () => {
      contents.disconnect();
      behind.forEach((element) => hold(element, -1));
      // A system modal that goes with the sheet holds the focus until it is gone.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && before instanceof HTMLElement) before.focus({ preventScroll: true });
      });
    };
  }, [ref]);
}
