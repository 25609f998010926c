import { useContext } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { ChatNotice } from './ChatNotice';

export function WarningModal() {
  const { showWarningModal, setShowWarningModal } = useContext(ChatContext);
  return (
    <ChatNotice
      show={showWarningModal}
      message={strings.YouCanCallOnCurrentAppointmentOnly}
      onClose={() => setShowWarningModal(false)}
    />
  );
}

export function WarningVelmorModal() {
  const { showWarningVelmorModal, setShowWarningVelmorModal } = useContext(ChatContext);
  return (
    <ChatNotice
      show={showWarningVelmorModal}
      message={strings.YouCanCallOnCurrentAppointmentVelmorOnly}
      onClose={() => setShowWarningVelmorModal(false)}
    />
  );
}

export function DeleteSuccessModal() {
  const { showDeleteSuccessModal, setShowDeleteSuccessModal } = useContext(ChatContext);
  return (
    <ChatNotice
      show={showDeleteSuccessModal}
      message={strings.chatDeleted}
      onClose={() => setShowDeleteSuccessModal(false)}
    />
  );
}
