import { use, useLayoutEffect, useRef, type RefObject } from 'react';
import { type View } from 'react-native';
import { holdBack, letGo } from '@/ui-kit/view/out-of-reach';
import { DRAG_START } from './sheet-motion';
import { useSheetInFront, WindowContext } from './window-context';

interface OpenSheet {
  layer: HTMLElement;
  /** What lay beneath the sheet when it opened. */
  behind: Element[];
  /** Sheets that come back with their screen lie as they did. */
  order: number;
}

/** The one in front last. */
const sheets: OpenSheet[] = [];
let opened = 0;
/** What the sheets keep out of reach. */
let below: Element[] = [];

/** Notices of the page stay above every sheet and within reach. */
const besides = (front: Element) =>
  [...(front.parentElement?.children ?? [])].filter(
    (element) => element !== front && !element.matches('[role="status"], script'),
  );

/** Keeps out of reach what lies beneath the open sheets, save a sheet that has opened since. */
function holdBackPage(isUrgent = (_element: Element) => true) {
  const next = sheets.flatMap(({ behind }, at) => {
    const since = sheets.slice(at + 1);
    return behind.filter((element) => !since.some(({ layer }) => element.contains(layer)));
  });
  for (const element of below) if (!next.includes(element)) letGo(element, sheets);
  for (const element of next.filter(isUrgent)) holdBack(element, sheets);
  below = next;
}

/** To put a whole page out of reach, a browser looks at everything on it. The new sheet comes first. */
function holdBackPageLater() {
  holdBackPage((element) => sheets.some(({ layer }) => element.contains(layer)));
  requestAnimationFrame(() => setTimeout(holdBackPage));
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

interface DialogOptions {
  isInFront: boolean;
  /** Its heading or first text when there is none. */
  name?: string;
  /** A window is a dialog only when none lies in it. */
  isWindow?: boolean;
}

export function useDialogLayer(ref: RefObject<View | null>, { isInFront, name, isWindow }: DialogOptions) {
  const isInWindow = use(WindowContext) !== undefined;
  const own = useRef<{ order?: number; focus?: HTMLElement; before?: Element | null }>({});

  useLayoutEffect(() => {
    const layer = ref.current as unknown as HTMLElement | null;
    if (!layer || !isInFront) return;
    if (isWindow && sheets.some((sheet) => layer.contains(sheet.layer))) return;

    // A sheet that comes back with its screen still returns the focus to what has opened it.
    const before = document.activeElement;
    const opener = (own.current.before ??= before);
    const root = isInWindow && layer.closest('body > *');
    const order = (own.current.order ??= opened += 1);
    sheets.push({ layer, order, behind: [...besides(layer), ...(root ? besides(root) : [])] });
    sheets.sort((one, other) => one.order - other.order);
    holdBackPageLater();

    const giveName = () => layer.setAttribute('aria-label', name ?? nameOf(layer));
    const contents = new MutationObserver(giveName);
    contents.observe(layer, { childList: true, subtree: true, characterData: true });
    giveName();
    layer.setAttribute('role', 'dialog');
    layer.setAttribute('aria-modal', 'true');
    layer.tabIndex = -1;
    layer.style.outline = 'none';
    // Navigation lets go of a field before the screen changes, so its focus is noted when it comes.
    const noteFocus = ({ target }: FocusEvent) => (own.current.focus = target as HTMLElement);
    if (!layer.contains(before)) (own.current.focus ?? layer).focus({ preventScroll: true });
    layer.addEventListener('focusin', noteFocus);

    return () => {
      contents.disconnect();
      layer.removeEventListener('focusin', noteFocus);
      sheets.splice(
        sheets.findIndex((sheet) => sheet.layer === layer),
        1,
      );
      holdBackPage();
      // What goes with the sheet holds the focus until it is gone.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
      });
    };
  }, [ref, isInFront, isInWindow, isWindow, name]);
}

/**
 * Makes the layer of a sheet a dialog to the browser: named, with the focus inside and the page behind out of reach,
 * until it goes and the focus returns.
 */
export function useDialog(ref: RefObject<View | null>, name?: string) {
  const isInFront = useSheetInFront();
  useDialogLayer(ref, { isInFront, name });
  useLayoutEffect(() => takeBackDraggedPresses(ref.current as unknown as HTMLElement), [ref]);
}
