import { NavigationContext } from '@react-navigation/native';
import { startTransition, use, useLayoutEffect, useRef, useState } from 'react';

/** `show`: the host wants the sheet open. `visible`: it is on screen, or still sliding out. */
export type ModalState = { show: boolean; visible: boolean };

const closed: ModalState = { show: false, visible: false };

/** Only a tap waits for an answer. What is told late, such as a failure, comes up at once, or it could get lost. */
const isTap = () => globalThis.event?.type === 'click';

/**
 * The two flags of a sheet. The host draws the sheet, and any system modal around it, only while `visible` is set,
 * and hands it `show`, `onClose` and `onCloseAnimationFinished`.
 */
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
