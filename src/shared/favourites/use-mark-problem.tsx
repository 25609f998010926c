import { useEffect, useRef } from 'react';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

/**
 * Says that a mark couldn't be saved. The card on which it was set may have gone by then, with its screen or out of the
 * list of favourites; the patient hears of it all the same.
 */
export function useMarkProblem() {
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return {
    onError: () => (isHere.current ? onShow() : showAlert(strings.someThingWentWrong)),
    window: visible ? (
      <ErrorWindow
        show={show}
        message={strings.someThingWentWrong}
        onClose={onClose}
        onCloseAnimationFinished={onCloseAnimationFinished}
      />
    ) : null,
  };
}
