import { useRef, useState } from 'react';
import { useModalState } from './use-modal-state';

/**
 * The state of one `Sheet`. What it is opened with stays until it has slid out. `close` takes what is to follow once
 * the sheet is gone, such as a change of screen.
 */
export function useSheet<Value = undefined>() {
  const modal = useModalState();
  const [value, setValue] = useState<Value>();
  const next = useRef<() => void>(undefined);
  return {
    ...modal,
    value: value as Value,
    open(...[opened]: undefined extends Value ? [value?: Value] : [value: Value]) {
      next.current = undefined;
      setValue(() => opened);
      modal.onShow();
    },
    close(afterwards?: () => void) {
      next.current = afterwards;
      modal.onClose();
    },
    onCloseAnimationFinished() {
      modal.onCloseAnimationFinished();
      const follow = next.current;
      next.current = undefined;
      follow?.();
    },
  };
}
