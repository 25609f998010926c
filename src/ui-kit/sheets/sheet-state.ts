import { NavigationContext } from '@react-navigation/native';
import { startTransition, use, useLayoutEffect, useRef, useState } from 'react';
import { useAfter } from '@/foundation/here';

/** What a sheet needs to know from its host. */
export interface SheetState<Value = unknown> {
  /** The host wants it to be open. */
  show: boolean;
  onClose: () => void;
  /** What it was opened with. */
  value?: Value;
  /** Whether it is open or still closing, if the host knows. */
  visible?: boolean;
  onCloseAnimationFinished?: () => void;
}

const closed = { show: false, visible: false };

/** Only a tap waits for its button. Late news, such as a failure, opens at once, or it could get lost. */
const isTap = () => globalThis.event?.type === 'click';

/** The two flags of a sheet, and what changes them. Features use `useSheet`, which is made of this. */
export function useModalState() {
  const [{ show, visible }, setModal] = useState(closed);
  const host = use(NavigationContext);
  const wasInFront = useRef(false);
  const isDrawn = useRef(false);
  useLayoutEffect(() => {
    isDrawn.current = visible;
    // By now a call or another screen may lie over the one where the patient asked for this sheet.
    if (visible && wasInFront.current && !host?.isFocused()) setModal(closed);
  }, [visible, host]);
  return {
    show,
    visible,
    setModal,
    onShow: () => {
      wasInFront.current = isTap() && (host?.isFocused() ?? false);
      const open = () => setModal({ show: true, visible: true });
      // The button is drawn first. But a sheet that is closing opens at once, or it would be gone by then.
      if (isTap() && !isDrawn.current) startTransition(open);
      else open();
    },
    // Closing a sheet that isn't there yet, or has gone, must not leave an empty window over the app.
    onClose: () => {
      const wasDrawn = isDrawn.current;
      setModal(({ visible }) => ({ show: false, visible: visible && wasDrawn }));
    },
    onCloseAnimationFinished: () => setModal(closed),
  };
}

/** Keeps the value of a sheet while it closes, though the host has removed it already. */
export function useKept<Value>(value: Value, isShown: boolean): Value {
  const [kept, setKept] = useState(value);
  if (isShown && value !== kept) setKept(value);
  return isShown ? value : kept;
}

/** Milliseconds after which a sheet has surely slid out. */
const GONE = 1000;

/** The state of a sheet from the start of its opening to the end of its closing, otherwise undefined. */
export function useOpenedSheet<Value>(state: SheetState<Value>) {
  const [isDrawn, setIsDrawn] = useState(state.show);
  if (state.show && !isDrawn) setIsDrawn(true);
  const value = useKept(state.value, state.show);
  const onCloseAnimationFinished = () => {
    setIsDrawn(false);
    state.onCloseAnimationFinished?.();
  };
  // Android takes a window away with its screen, and with it a sheet that is closing. Nobody would report its end, and
  // an empty window would come back with the screen and take all touches.
  useAfter(isDrawn && !state.show ? GONE : undefined, onCloseAnimationFinished);
  return (state.visible ?? isDrawn) ? { ...state, value, onCloseAnimationFinished } : undefined;
}
