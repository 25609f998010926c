import { useLayoutEffect, type RefObject } from 'react';
import { type View } from 'react-native';
import { DRAG_START } from './sheet-motion';

interface OpenSheet {
  layer: HTMLElement;
  /** The layer itself, or the system modal around it. */
  dialog: HTMLElement;
  /** What lay beneath the sheet when it opened. */
  behind: Element[];
}

/** The one in front last. */
const sheets: OpenSheet[] = [];
let heldBack: Element[] = [];

/** Notices of the page stay above every sheet and within reach. */
const besides = (front: Element) =>
  [...(front.parentElement?.children ?? [])].filter(
    (element) => element !== front && !element.matches('[role="status"], script'),
  );

/** Keeps out of reach what lies beneath the open sheets, save a sheet that has opened since. */
function holdBack() {
  const next = sheets.flatMap(({ behind }, at) => {
    const since = sheets.slice(at + 1);
    return behind.filter((element) => !since.some(({ layer }) => element.contains(layer)));
  });
  for (const element of heldBack) if (!next.includes(element)) element.removeAttribute('inert');
  for (const element of next) element.setAttribute('inert', '');
  heldBack = next;
}

/** Of two sheets in one system modal the one in front names it. */
const nameDialogs = () =>
  sheets.forEach(({ layer, dialog }) => dialog.setAttribute('aria-label', nameOf(layer)));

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
    const around = layer.parentElement?.closest<HTMLElement>('[aria-modal="true"]');
    const systemModal = sheets.some((other) => other.layer === around) ? undefined : around;
    const root = systemModal?.closest('body > *');
    const sheet = {
      layer,
      dialog: systemModal ?? layer,
      behind: [...besides(layer), ...(root ? besides(root) : [])],
    };
    if (!systemModal) {
      layer.setAttribute('role', 'dialog');
      layer.setAttribute('aria-modal', 'true');
    }
    const contents = new MutationObserver(nameDialogs);
    contents.observe(layer, { childList: true, subtree: true, characterData: true });

    takeBackDraggedPresses(layer);
    layer.tabIndex = -1;
    layer.style.outline = 'none';
    if (!layer.contains(before)) layer.focus({ preventScroll: true });
    sheets.push(sheet);
    nameDialogs();
    holdBack();

    return () => {
      contents.disconnect();
      sheets.splice(sheets.indexOf(sheet), 1);
      nameDialogs();
      holdBack();
      // A system modal that goes with the sheet holds the focus until it is gone.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && before instanceof HTMLElement) before.focus({ preventScroll: true });
      });
    };
  }, [ref]);
}
