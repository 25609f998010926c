import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { patientId, useAfter, useUserId } from '@/foundation/here';
import { corner, down, tall } from '@/foundation/look';
import { useRemoveScreen, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useRejectTransferredConsultant } from '@/server/appointments';
import { failureTeller } from '@/shared/tell-failure';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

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
  const navigation = useRootNavigation();
  const removeScreen = useRemoveScreen();
  const patient = useUserId();
  // Home tells how it ended, also when the patient has gone there before the answer; another patient isn't told.
  const rejection = useRejectTransferredConsultant(() => {
    if (patientId() === patient) setShowActionMessage?.('rejected');
  });
  const problem = useSheet<string>();
  if (!appointmentId) return null;

  const reject = () =>
    rejection.mutate(
      { appointmentId, refund: true },
      { onSuccess: removeScreen, onError: failureTeller(strings.sessionNotCancelled, problem.open) },
    );
  const forgetFailure = () => {
    problem.close();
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
      <ErrorWindow state={{ ...problem, onClose: forgetFailure }} />
    </>
  );
}

/** Milliseconds in which the patient sees whose profile it is. */
const LOOK_FIRST = 500;

type Option = 'accept' | 'other_consultant' | 'reject' | 'dismiss';
const options: Option[] = IsIos
  ? ['dismiss', 'accept', 'other_consultant', 'reject']
  : ['accept', 'other_consultant', 'reject', 'dismiss'];

interface TransferredConsultantActionBottomSheetProps {
  onAcceptedAction: () => void;
  onRejectedAction: () => void;
  onTransferredToOtherConsultant: () => void;
  /** A rejection is on its way. */
  isLoading: boolean;
  isTransfareOptionVasible: boolean;
  setTransfareOptionVasible: (isVisible: boolean) => void;
}

/** The four things that a patient can say to a new consultant. */
function TransferredConsultantActionBottomSheet(props: TransferredConsultantActionBottomSheetProps) {
  const { isTransfareOptionVasible: isWanted, setTransfareOptionVasible, isLoading } = props;
  const sheet = useSheet();
  const [isOpened, setIsOpened] = useState(false);
  useAfter(isWanted ? LOOK_FIRST : undefined, () => {
    sheet.open();
    setIsOpened(true);
  });

  const actions = {
    accept: props.onAcceptedAction,
    other_consultant: props.onTransferredToOtherConsultant,
    reject: props.onRejectedAction,
    dismiss: undefined,
  };
  const choose = (option: Option) => {
    if (!isOpened) return;
    setIsOpened(false);
    sheet.close(actions[option]);
    setTransfareOptionVasible(false);
  };
  return (
    <>
      <Sheet state={{ ...sheet, onClose: () => choose('dismiss') }} title={strings.isConsultantRight}>
        {() => (
          <View style={styles.options}>
            {options.map((option) => (
              <Touchable
                key={option}
                aria-label={strings[option]}
                activeOpacity={0.7}
                onPress={() => choose(option)}
              >
                <VariantView variant="Gray02" style={styles.option}>
                  <AppText
                    look="body"
                    textAlign="center"
                    variant={option === 'reject' ? 'RedBase' : option === 'dismiss' ? 'GrayBase' : 'BlueBase'}
                  >
                    {strings[option]}
                  </AppText>
                </VariantView>
              </Touchable>
            ))}
          </View>
        )}
      </Sheet>
      {isLoading ? <Loading /> : null}
    </>
  );
}

function Loading() {
  const { screenHeight } = useIsBigScreen();
  return (
    <View style={styles.loadingContainer}>
      <VariantView variant="BlackBase" style={styles.shade} />
      <View style={{ position: 'absolute', bottom: screenHeight / 2 }}>
        <AppSpinner size={40} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: down.close, paddingBottom: down.edge },
  option: {
    minHeight: tall.row,
    justifyContent: 'center',
    paddingHorizontal: width(16),
    borderRadius: corner.box,
  },
  loadingContainer: { ...StyleSheet.absoluteFill, zIndex: 10, alignItems: 'center' },
  shade: {
    ...StyleSheet.absoluteFill,
    opacity: 0.4,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
  },
});
