import { StackActions, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useUserId } from '@/server/account';
import { useRejectTransferredConsultant } from '@/server/appointments';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { failureTeller } from '../tell-failure';
import { TransferredConsultantActionBottomSheet } from './TransferredConsultantActionBottomSheet';

interface TransferredConsultantActionProps {
  /** Opens the booking sheet, once the patient has accepted the consultant. */
  setShowConsultModal: (show: boolean) => void;
  isTransfareOptionVasible: boolean;
  setTransfareOptionVasible: (isVisible: boolean) => void;
}

/**
 * Asks whether an appointment may move to the consultant whose profile is open. It is always the one that the profile
 * was opened for: another offer may have come since.
 */
export function TransferredConsultantActionHOC(props: TransferredConsultantActionProps) {
  const { appointmentId, setShowActionMessage } = useRouteParams<'consultant-profile'>();
  const { key } = useRoute();
  const navigation = useRootNavigation();
  const patient = useUserId();
  // Home tells how it ended also to those who went there before the answer came, but to nobody else.
  const rejection = useRejectTransferredConsultant(() => {
    if (store.getState().auth.user?.user?.id === patient) setShowActionMessage?.('rejected');
  });
  const [failure, setFailure] = useState<string>();
  if (!appointmentId) return null;

  const leave = () => {
    // Another screen may have opened above the profile since.
    const state = navigation.getState();
    if (state.routes.length > 1) {
      navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key });
    }
  };
  const reject = () =>
    rejection.mutate(
      { appointmentId, refund: true },
      { onSuccess: leave, onError: failureTeller(strings.sessionNotCancelled, setFailure) },
    );
  const forgetFailure = () => {
    setFailure(undefined);
    // Nothing is decided yet.
    props.setTransfareOptionVasible(true);
  };
  return (
    <>
      <TransferredConsultantActionBottomSheet
        isTransfareOptionVasible={props.isTransfareOptionVasible}
        setTransfareOptionVasible={props.setTransfareOptionVasible}
        isLoading={rejection.isLoading}
        onAcceptedAction={() => props.setShowConsultModal(true)}
        onRejectedAction={reject}
        onTransferredToOtherConsultant={() =>
          navigation.navigate('consultants-filter-screen', { transferredAppointmentId: appointmentId })
        }
      />
      <AppErrorModal show={Boolean(failure)} message={failure} onClose={forgetFailure} />
    </>
  );
}
