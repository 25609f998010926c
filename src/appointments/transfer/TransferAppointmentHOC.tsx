import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserId } from '@/foundation/here';
import { down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { sessionStart, store, useAppDispatch } from '@/foundation/store';
import {
  transferAppointmentManagement,
  useTransferAppointmentSelector,
} from '@/foundation/store/slices/transfer-appointment';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { textOf } from '@/server/app-types';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { SnackBar } from './SnackBar';
import { SnackBarHaveAppointment } from './SnackBarHaveAppointment';
import { TransferAnimation } from './TransferAnimation';
import { useOfferRecords } from './use-offer-records';

/** Tells on home that a session is to move to another consultant, and how that ended. */
export function TransferAppointmentHOC() {
  const userId = useUserId();
  const { isHalvioHomeScreen, showActionMessage } = useTransferAppointmentSelector();
  const dispatch = useAppDispatch();
  const forget = () => dispatch(transferAppointmentManagement({ showActionMessage: undefined }));
  if (!isHalvioHomeScreen || !userId) return null;
  return (
    <>
      <TransferBottomSheet />
      {showActionMessage ? <SnackBar actionMessage={showActionMessage} onOver={forget} /> : null}
    </>
  );
}

/** Home shows it, once the patient is back there. The bar must not ask about what is decided. */
const setShowActionMessage = (message: 'accepted' | 'rejected') =>
  store.dispatch(transferAppointmentManagement({ showActionMessage: message, openSnakeBar: false }));

/**
 * Asks the patient to look at the consultant who can take a session over. Once closed, it stays within reach
 * as a bar.
 */
function TransferBottomSheet() {
  const dispatch = useAppDispatch();
  const navigation = useRootNavigation();
  const transfer = useTransferAppointmentSelector();
  const { currentTransferAppointment: current, appointmentData } = transfer;
  const consultant = transfer.currentTransferAppointmentNewConsultant;
  // What follows once the sheet is gone. Until then the offer counts as open, so that no other one takes its place.
  const [next, setNext] = useState<() => void>();
  const problem = useSheet();
  const profile = useOpenProfile({
    consultantId: consultant._id ?? '',
    setShowErrorModal: () => problem.open(),
  });

  // The sheet waits for its turn when it opens by itself, but not after a tap.
  const isWanted = transfer.openTransferAppointmentModal && !next;
  const hasTurn = useWindowTurn(isWanted);
  const [isAskedFor, setIsAskedFor] = useState(false);
  const close = () => {
    setIsAskedFor(false);
    dispatch(transferAppointmentManagement({ openTransferAppointmentModal: false, openSnakeBar: true }));
  };
  const show = isWanted && (hasTurn || isAskedFor);
  const finish = () => {
    if (!next) return;
    setNext(undefined);
    close();
    next();
  };

  const view = () => {
    const { appointmentId } = current;
    const id = consultant._id;
    if (!id || !appointmentId) return;
    void profile.open(() => {
      // The patient may have closed the sheet while the profile was loading.
      if (!store.getState().transferAppointment.openTransferAppointmentModal) return;
      const profileOf = { id, isTransferred: true, appointmentId, appointmentData, setShowActionMessage };
      setNext(() => () => navigation.navigate('consultant-profile', profileOf));
    });
  };

  const start = sessionStart(appointmentData);
  return (
    <>
      <Reminder onOpen={() => setIsAskedFor(true)} />
      <Sheet
        state={{ show, onClose: close, onCloseAnimationFinished: finish }}
        title={strings.transferOffered}
        action={
          <ActionButton btnText={strings.viewNewConsultant} isLoading={profile.isOpening} onPress={view} />
        }
      >
        <View style={styles.contents}>
          <TransferAnimation isOpenModal={show} />
          <AppText look="subject" textAlign="center">
            {textOf(consultant.nameV2) || consultant.name}
          </AppText>
          <AppText look="text" variant="GrayBase" textAlign="center">
            {strings.transferOfferedDesc}
          </AppText>
          {start === undefined ? null : (
            <AppText look="note" variant="GrayBase" textAlign="center">
              {strings.formerTime(formatDate(start, 'dddd D MMMM • h:mm A'))}
            </AppText>
          )}
        </View>
      </Sheet>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

/** The bar that is left of a closed sheet. It also stands for an offer that couldn't be read: a tap tries again. */
function Reminder({ onOpen }: { onOpen: () => void }) {
  const dispatch = useAppDispatch();
  const { currentTransferAppointment, openSnakeBar } = useTransferAppointmentSelector();
  const { records, retry } = useOfferRecords(currentTransferAppointment);
  const [isLoading, setIsLoading] = useState(false);
  const problem = useSheet();
  const open = async () => {
    if (isLoading) return;
    onOpen();
    if (records) {
      dispatch(
        transferAppointmentManagement({
          ...records,
          openTransferAppointmentModal: true,
          openSnakeBar: false,
        }),
      );
      return;
    }
    setIsLoading(true);
    // The sheet opens by itself when all is there.
    if (!(await retry())) problem.open();
    setIsLoading(false);
  };
  return (
    <>
      {openSnakeBar ? <SnackBarHaveAppointment isLoading={isLoading} onPress={() => void open()} /> : null}
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </>
  );
}

const styles = StyleSheet.create({
  contents: { alignItems: 'center', gap: down.close, paddingBottom: down.close },
});
