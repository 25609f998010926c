/*
 * Four windows that report something over the chat. Each reads its own flag from `ChatContext` and
 * closes by setting that flag back to false; none of them sets it to true, so opening is up to the
 * code that shares the context. Three hand a fixed text to `ChatNotice`, while the last one fills
 * a sheet of its own with a message and a button.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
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

/**
 * Differs from `WarningModal` in its flag and its text alone, so the two open and close
 * independently.
 */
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

/** The card that asks for a plan has gone by then: the request itself stands in its place. */
export function PlanRequestedModal() {
  const { showPlanRequestedModal, setShowPlanRequestedModal } = useContext(ChatContext);
  // Serves both the button and the sheet's own way of closing, so the flag is reset whichever the
  // patient uses.
  const close = () => setShowPlanRequestedModal(false);
  return (
    <Sheet
      hidesTitle
      state={useShownSheet(showPlanRequestedModal, close)}
      title={strings.requestSuccessfullySent}
      action={<ActionButton btnText={strings.done2} onPress={close} />}
    >
      <View style={styles.message}>
        <SheetMessage>{strings.requestSuccessfullySent}</SheetMessage>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ message: { alignItems: 'center' } });
