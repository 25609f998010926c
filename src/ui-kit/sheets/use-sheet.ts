import { useRef, useState } from 'react';
import { useModalState } from './sheet-state';

/**
 * Holds a `Sheet`, and what it is opened with until it has slid out. `close` takes what is to follow once the sheet is
 * gone, such as a change of screen.
 */
export function useSheet<Value = undefined>() {
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  const [value, setValue] = useState<Value>();
  const next = useRef<() => void>(undefined);
  return {
    show,
    /** It is on screen, or still sliding out. */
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
