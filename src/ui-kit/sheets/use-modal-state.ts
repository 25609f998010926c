import { startTransition, useState } from 'react';

/** `show`: the host wants the sheet open. `visible`: it is on screen, or still sliding out. */
export type ModalState = { show: boolean; visible: boolean };

const closed: ModalState = { show: false, visible: false };

/**
 * The two flags of a sheet. The host draws the sheet, and any system modal around it, only while `visible` is set,
 * and hands it `show`, `onClose` and `onCloseAnimationFinished`.
 */
export function useModalState() {
  const [{ show, visible }, setModal] = useState(closed);
  return {
    show,
    visible,
    setModal,
    // The button that opens it answers first.
    onShow: () => startTransition(() => setModal({ show: true, visible: true })),
    // A close that comes late, when the sheet has gone, must not bring back an empty window that takes all touches.
    onClose: () => setModal(({ visible }) => ({ show: false, visible })),
    onCloseAnimationFinished: () => setModal(closed),
  };
}
