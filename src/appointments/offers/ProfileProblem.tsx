/*
 * Shows an error window for a modal whose state the caller owns and opens.
 */
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';

interface ProfileProblemProps {
  modal: ReturnType<typeof useModalState>;
  message?: string;
}

/** Says that the consultant's profile couldn't be opened. */
export function ProfileProblem({ modal, message = strings.errorWhenLoadingConsultant }: ProfileProblemProps) {
  const { show, visible, onClose, onCloseAnimationFinished } = modal;
  // `visible` decides whether the window is mounted and `show` is passed into it, so it can stay
  // mounted while it closes.
  return visible ? <ErrorWindow {...{ show, message, onClose, onCloseAnimationFinished }} /> : null;
}
