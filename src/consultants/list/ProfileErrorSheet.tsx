import { strings } from '@/foundation/strings';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';

/** Says that a consultant's page couldn't be opened. The list behind it stays as it was. */
export function ProfileErrorSheet({ modal }: { modal: ReturnType<typeof useModalState> }) {
  const { show, visible, onClose, onCloseAnimationFinished } = modal;
  if (!visible) return null;
  return (
    <SheetWindow onRequestClose={onClose}>
      <AppErrorModal
        show={show}
        message={strings.errorWhenLoadingConsultant}
        onClose={onClose}
        onCloseAnimationFinished={onCloseAnimationFinished}
      />
    </SheetWindow>
  );
}
