import { useState } from 'react';
import { Modal, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';

type Props = { showErrorModal: boolean; setShowErrorModal: (show: boolean) => void };

/** Stays until the sheet has slid away, so that closing it is seen. */
export function NavigationContainerErrorModal({ showErrorModal, setShowErrorModal }: Props) {
  const [visible, setVisible] = useState(false);
  if (showErrorModal && !visible) setVisible(true);
  if (!visible) return null;
  return (
    <Modal transparent statusBarTranslucent visible>
      <View style={{ flex: 1 }}>
        <AppErrorModal
          show={showErrorModal}
          message={strings.errorWhenLoadingConsultant}
          onClose={() => setShowErrorModal(false)}
          onCloseAnimationFinished={() => setVisible(false)}
        />
      </View>
    </Modal>
  );
}
