import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';

/** Says that a consultant's page couldn't be opened. The list behind it stays as it was. */
export function ProfileErrorSheet({ modal }: { modal: ReturnType<typeof useModalState> }) {
  const { show, visible, onClose, onCloseAnimationFinished } = modal;
  const message = strings.errorWhenLoadingConsultant;
  return visible ? <ErrorWindow {...{ show, message, onClose, onCloseAnimationFinished }} /> : null;
}
