import { use, useLayoutEffect, useRef, type RefObject } from 'react';
import { type View } from 'react-native';
import { holdBack, letGo } from '@/ui-kit/view/out-of-reach';
import { lastFocus } from './last-focus';
import { DRAG_START } from './sheet-motion';
import { useSheetInFront, WindowContext } from './window-context';

interface OpenSheet {
  layer: HTMLElement;
  /** What was beneath the sheet when it opened. */
  behind: Element[];
  /** Sheets that return with their screen have the same order as before. */
  order: number;
}

/** The one in front is last. */
const sheets: OpenSheet[] = [];
let opened = 0;
/** The elements that the sheets keep out of reach. */
let below: Element[] = [];

/** The page's notices, which stay above every sheet and can be reached. */
const besides = (front: Element) =>
  [...(front.parentElement?.children ?? [])].filter(
    (element) => element !== front && !element.matches('[role="status"], script'),
  );

/** Keeps everything beneath the open sheets out of reach, except a sheet that has opened since. */
function holdBackPage(isUrgent = (_element: Element) => true) {
  const next = sheets.flatMap(({ behind }, at) => {
    const since = sheets.slice(at + 1);
    return behind.filter((element) => !since.some(({ layer }) => element.contains(layer)));
  });
  for (const element of below) if (!next.includes(element)) letGo(element, sheets);
  for (const element of next.filter(isUrgent)) holdBack(element, sheets);
  below = next;
}

/** To make a whole page unreachable, a browser looks at everything on it. So the new sheet is drawn first. */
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

/** On phones a press that becomes a drag is cancelled. A browser would let it end as a click. */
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
    // A scroll around a touch target cancels its press.
    layer.dispatchEvent(new Event('scroll'));
  };
  const release = () => (pressedAt = undefined);
  const click = (event: MouseEvent) => {
    // `detail` is 0 for a press by keyboard, which must go through.
    if (isDrag && event.detail) event.stopPropagation();
  };
  layer.addEventListener('pointerdown', press, true);
  layer.addEventListener('pointermove', move, true);
  layer.addEventListener('pointerup', release, true);
  layer.addEventListener('click', click, true);
}

/** A button that was disabled while it worked has lost the focus, and takes it back for the answer beside it. */
function giveBackFocus(changes: MutationRecord[]) {
  const button = lastFocus.current;
  const isReady = button?.getAttribute('aria-disabled') !== 'true';
  const isLost = document.activeElement === document.body;
  if (isReady && isLost && changes.some(({ target }) => target === button))
    button?.focus({ preventScroll: true });
}

interface DialogOptions {
  isInFront: boolean;
  /** The name. If missing, the heading or the first text is used. */
  name?: string;
  /** A window is only a dialog if it contains none. */
  isWindow?: boolean;
}

export function useDialogLayer(ref: RefObject<View | null>, { isInFront, name, isWindow }: DialogOptions) {
  const isInWindow = use(WindowContext) !== undefined;
  const own = useRef<{ order?: number; focus?: HTMLElement; before?: Element | null }>({});

  useLayoutEffect(() => {
    const layer = ref.current as unknown as HTMLElement | null;
    if (!layer || !isInFront) return;
    if (isWindow && sheets.some((sheet) => layer.contains(sheet.layer))) return;

    // If the sheet returns with its screen, the focus still goes back to what has opened it.
    const before = document.activeElement;
    const opener = (own.current.before ??= before === document.body ? lastFocus.current : before);
    const root = isInWindow && layer.closest('body > *');
    const order = (own.current.order ??= opened += 1);
    sheets.push({ layer, order, behind: [...besides(layer), ...(root ? besides(root) : [])] });
    sheets.sort((one, other) => one.order - other.order);
    holdBackPageLater();

    const giveName = () => layer.setAttribute('aria-label', name ?? nameOf(layer));
    const contents = new MutationObserver(giveName);
    contents.observe(layer, { childList: true, subtree: true, characterData: true });
    const presses = new MutationObserver(giveBackFocus);
    presses.observe(layer, { subtree: true, attributeFilter: ['aria-disabled'] });
    giveName();
    layer.setAttribute('role', 'dialog');
    layer.setAttribute('aria-modal', 'true');
    layer.tabIndex = -1;
    layer.style.outline = 'none';
    // The navigation removes the focus from a field before the screen changes. So it is noted when it comes.
    const noteFocus = ({ target }: FocusEvent) => (own.current.focus = target as HTMLElement);
    if (!layer.contains(before)) (own.current.focus ?? layer).focus({ preventScroll: true });
    layer.addEventListener('focusin', noteFocus);

    return () => {
      contents.disconnect();
      presses.disconnect();
      layer.removeEventListener('focusin', noteFocus);
      sheets.splice(
        sheets.findIndex((sheet) => sheet.layer === layer),
        1,
      );
      holdBackPage();
      // The focus may be on something that closes with the sheet, so this waits until that has gone.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
      });
    };
  }, [ref, isInFront, isInWindow, isWindow, name]);
}

/**
 * Makes a sheet's layer a dialog for the browser. It has a name and the focus, and the page behind can't be
 * reached. When it closes, the focus returns.
 */
export function useDialog(ref: RefObject<View | null>, name?: string) {
  const isInFront = useSheetInFront();
  useDialogLayer(ref, { isInFront, name });
  useLayoutEffect(() => takeBackDraggedPresses(ref.current as unknown as HTMLElement), [ref]);
}
