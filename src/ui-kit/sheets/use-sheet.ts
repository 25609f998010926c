import { useRef, useState } from 'react';
import { useModalState } from './sheet-state';

/**
 * The state of a `Sheet`. It keeps the value that the sheet was opened with until it has closed. `close`
 * takes a function that runs after that, for instance to open a screen.
 */
export function useSheet<Value = undefined>() {
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  const [value, setValue] = useState<Value>();
  const next = useRef<() => void>(undefined);
  return {
    show,
    /** The sheet is open or still closing. */
    visible,
    value: value as Value,
    open(...[opened]: undefined extends Value ? [value?: Value] : [value: Value]) {
      next.current = undefined;
      setValue(() => opened);
      onShow();
    },
    close(afterwards?: () => void) {
      next.current = afterwards;
      onClose();
    },
    onClose,
    onCloseAnimationFinished() {
      onCloseAnimationFinished();
      const follow = next.current;
      next.current = undefined;
      follow?.();
    },
  };
}
