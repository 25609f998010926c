import { useState } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { ChatNotice } from './ChatNotice';

interface AppointmentTransferringModalProps {
  /** Of the chat's appointment, as the servers report it. */
  instantTransfer: boolean;
}

/** Another consultant takes over: this chat is done, and closing the notice leaves it. */
export function AppointmentTransferringModal({ instantTransfer }: AppointmentTransferringModalProps) {
  const navigation = useRootNavigation();
  const [known, setKnown] = useState(false);
  const [show, setShow] = useState(false);
  if (known !== instantTransfer) {
    setKnown(instantTransfer);
    if (instantTransfer) setShow(true);
  }
  return (
    <ChatNotice
      show={useWindowTurn(show)}
      message={strings.appointmentTransferredToAnontherConsultant}
      onClose={() => setShow(false)}
      onCloseAnimationFinished={() => navigation.popToTop()}
    />
  );
}
