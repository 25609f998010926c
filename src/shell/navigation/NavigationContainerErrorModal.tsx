import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';

type Props = { showErrorModal: boolean; setShowErrorModal: (show: boolean) => void };

/** Stays until the sheet has slid away, so that closing it is seen. */
export function NavigationContainerErrorModal({ showErrorModal, setShowErrorModal }: Props) {
  const [isDrawn, onGone] = useDrawn(showErrorModal);
  if (!isDrawn) return null;
  const close = () => setShowErrorModal(false);
  return (
    <ErrorWindow
      show={showErrorModal}
      message={strings.errorWhenLoadingConsultant}
      onClose={close}
      onCloseAnimationFinished={onGone}
    />
  );
}
