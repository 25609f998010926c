import { useEffect } from 'react';
import { useAppDispatch } from '@/foundation/store';
import {
  transferAppointmentManagement,
  useTransferAppointmentSelector,
} from '@/foundation/store/slices/transfer-appointment';
import { useUserId } from '@/server/account';
import { SnackBar } from './SnackBar';
import { TransferBottomSheet } from './TransferBottomSheet';

/** Tells on home that a session is to move to another consultant, and how that ended. */
export function TransferAppointmentHOC() {
  const userId = useUserId();
  const { isHalvioHomeScreen, showActionMessage } = useTransferAppointmentSelector();
  if (!isHalvioHomeScreen || !userId) return null;
  return (
    <>
      <TransferBottomSheet />
      {showActionMessage ? <News message={showActionMessage} /> : null}
    </>
  );
}

/** Milliseconds. */
const NEWS_STAYS = 4000;

function News({ message }: { message: 'accepted' | 'rejected' }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const forget = () => dispatch(transferAppointmentManagement({ showActionMessage: undefined }));
    const timer = setTimeout(forget, NEWS_STAYS);
    return () => clearTimeout(timer);
  }, [dispatch]);
  return <SnackBar actionMessage={message} />;
}
