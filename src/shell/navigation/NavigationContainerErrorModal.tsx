import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';

type Props = { showErrorModal: boolean; setShowErrorModal: (show: boolean) => void };

/** Stays until the sheet has slid away, so that closing it is seen. */
export function NavigationContainerErrorModal({ showErrorModal, setShowErrorModal }: Props) {
  const [visible, setVisible] = useState(false);
  if (showErrorModal && !visible) setVisible(true);
  if (!visible) return null;
  const close = () => setShowErrorModal(false);
  return (
    <SheetWindow onRequestClose={close}>
      <AppErrorModal
        show={showErrorModal}
        message={strings.errorWhenLoadingConsultant}
        onClose={close}
        onCloseAnimationFinished={() => setVisible(false)}
      />
    </SheetWindow>
  );
}
