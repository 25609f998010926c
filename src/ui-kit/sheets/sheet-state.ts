import { NavigationContext } from '@react-navigation/native';
import { startTransition, use, useLayoutEffect, useRef, useState } from 'react';

/** What a sheet knows of its host. */
export interface SheetState<Value = unknown> {
  /** The host wants it open. */
  show: boolean;
  onClose: () => void;
  /** What it was opened with. */
  value?: Value;
  /** Whether it is on screen or still sliding out, where the host knows. */
  visible?: boolean;
  onCloseAnimationFinished?: () => void;
}

const closed = { show: false, visible: false };

/** Only a tap waits for an answer. What is told late, such as a failure, comes up at once, or it could get lost. */
const isTap = () => globalThis.event?.type === 'click';

/** The two flags of a sheet and the ways between them. Features hold a sheet with `useSheet`, which is made of this. */
export function useModalState() {
  const [{ show, visible }, setModal] = useState(closed);
  const host = use(NavigationContext);
  const wasInFront = useRef(false);
  const isDrawn = useRef(false);
  useLayoutEffect(() => {
    isDrawn.current = visible;
    // By now a call or another screen may have come over the one where the patient has asked for it.
    if (visible && wasInFront.current && !host?.isFocused()) setModal(closed);
  }, [visible, host]);
  return {
    show,
    visible,
    setModal,
    onShow: () => {
      wasInFront.current = isTap() && (host?.isFocused() ?? false);
      const open = () => setModal({ show: true, visible: true });
      // The button that opens it answers first. A sheet on its way out turns round at once, or it would be gone by then.
      if (isTap() && !isDrawn.current) startTransition(open);
      else open();
    },
    // A close that comes before the sheet is there, or when it has gone, must not leave an empty window that takes all
    // touches.
    onClose: () => {
      const wasDrawn = isDrawn.current;
      setModal(({ visible }) => ({ show: false, visible: visible && wasDrawn }));
    },
    onCloseAnimationFinished: () => setModal(closed),
  };
}

/** What a sheet says stays as it was while the sheet slides out, though the host has forgotten it already. */
export function useKept<Value>(value: Value, isShown: boolean): Value {
  const [kept, setKept] = useState(value);
  if (isShown && value !== kept) setKept(value);
  return isShown ? value : kept;
}

/** The state of a sheet from the start of its way up to the end of its way down, and nothing while it is closed. */
export function useOpenedSheet<Value>(state: SheetState<Value>) {
  const [isDrawn, setIsDrawn] = useState(state.show);
  if (state.show && !isDrawn) setIsDrawn(true);
  const value = useKept(state.value, state.show);
  if (!(state.visible ?? isDrawn)) return undefined;
  return {
    ...state,
    value,
    onCloseAnimationFinished() {
      setIsDrawn(false);
      state.onCloseAnimationFinished?.();
    },
  };
}
