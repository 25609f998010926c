import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';

/** Says above a card that its mark couldn't be saved. */
export function MarkProblem({ modal }: { modal: ReturnType<typeof useModalState> }) {
  const { show, visible, onClose, onCloseAnimationFinished } = modal;
  const message = strings.someThingWentWrong;
  return visible ? <ErrorWindow {...{ show, message, onClose, onCloseAnimationFinished }} /> : null;
}
