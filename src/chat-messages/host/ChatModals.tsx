import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { type PlanMessage, TreatmentPlanDetailsModal } from '@/appointments';
import { FollowUpModal, RateModal } from '@/appointments/rating';
import { CallKeepPermissionModal } from '@/calls';
import { useChatContext } from '@/chat';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsVerifyId, type SheetDocument } from '@/medical/documents';
import { CaseStudyModal } from '@/patient-profile/case-study';
import { ProgramOrEventRateModal, type Rated } from '@/shared/stars/ProgramOrEventRateModal';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { type SheetState, Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { Afterwards } from '@/ui-kit/view/Afterwards';
import { ConversationSheets } from './ConversationSheets';

/** How far each tall sheet is open, for the page behind it. */
export type ChatSheetOffsets = Record<
  | 'translateYRateModal'
  | 'translateYImageModal'
  | 'translateYMediaModal'
  | 'translateYCaseStudyModal'
  | 'translateYPrescriptionModal'
  | 'translateYRateProgramModal'
  | 'translateYTreatmentPlanDetailsModal',
  SharedValue<number>
>;

/** All sheets of an appointment's chat. What wants to open while the messages load waits for them. */
export function ChatModals(offsets: ChatSheetOffsets) {
  const { chatLoading } = useChatContext();
  const [hasLoaded, setHasLoaded] = useState(!chatLoading);
  if (!chatLoading && !hasLoaded) setHasLoaded(true);
  if (!hasLoaded) return null;
  return (
    <Afterwards>
      <Sheets {...offsets} />
    </Afterwards>
  );
}

/** A sheet that the chat opens by a flag. */
const flagged = (show: boolean, setShow: (show: boolean) => void) => ({
  show,
  onClose: () => setShow(false),
});

/** A sheet that is open for as long as there is something to show. */
const opened = <Value,>(value: Value | null, onClose: () => void): SheetState<Value> => ({
  show: value !== null,
  value: value ?? undefined,
  onClose,
});

function ratedProgram(appointment: CurrentAppointment): Rated | null {
  const { program, progSubscription, consultant, familyMember } = appointment;
  if (!program || !progSubscription) return null;
  return {
    programId: program._id,
    programSubscriptionId: progSubscription,
    consultantId: consultant?._id,
    familyMember: familyMember ?? '',
  };
}

function Sheets(offsets: ChatSheetOffsets) {
  const chat = useChatContext();
  const { appointment } = chat;
  const { show: wantsPlan, item: plan } = chat.treatmentPlanDetailsModal;
  let document: SheetDocument | null = null;
  if (chat.prescriptionData) document = { prescription: chat.prescriptionData };
  else if (chat.medicalReportData) document = { medicalReport: chat.medicalReportData };
  return (
    <>
      <ConversationSheets {...offsets} />
      <FollowUpModal state={flagged(chat.showFollowUpModal, chat.setShowFollowUpModal)} />
      <RateModal
        isInChat
        state={opened(chat.showRatingModal ? appointment : null, () => chat.setShowRatingModal(false))}
        animatedValue={offsets.translateYRateModal}
      />
      <TreatmentPlanDetailsModal
        state={opened(wantsPlan ? (plan as PlanMessage | null) : null, () =>
          chat.setTreatmentPlanDetailsModal({ show: false, item: null }),
        )}
        consultant={appointment.consultant}
        familyMember={appointment.familyMember ?? ''}
        translateYModal={offsets.translateYTreatmentPlanDetailsModal}
      />
      <AppointmentDetailsVerifyId
        state={opened(document, () => {
          chat.setPrescriptionData(null);
          chat.setMedicalReportData(null);
        })}
        animatedValue={offsets.translateYPrescriptionModal}
      />
      <ProgramOrEventRateModal
        state={opened(chat.showProgramRateModal ? ratedProgram(appointment) : null, () =>
          chat.setShowProgramRateModal(false),
        )}
        animatedValue={offsets.translateYRateProgramModal}
      />
      <CaseStudyModal
        state={flagged(chat.showCaseStudyModal, chat.setShowCaseStudyModal)}
        memberId={appointment.familyMember}
        animatedValue={offsets.translateYCaseStudyModal}
      />
      <WarningModal />
      <WarningVelmorModal />
      <DeleteSuccessModal />
      <PlanRequestedModal />
      <CallKeepPermissionModal {...flagged(chat.showCallkeepModal, chat.setShowCallkeepModal)} />
      <ErrorWindow
        state={flagged(chat.showConsultantErrorModal, chat.setShowConsultantErrorModal)}
        message={strings.someThingWentWrong}
      />
      <NoInternetModal {...flagged(chat.showNoInternetModal, chat.setShowNoInternetModal)} isGoBack={false} />
    </>
  );
}

/** Calls are possible only while the session runs. */
function WarningModal() {
  const { showWarningModal, setShowWarningModal } = useChatContext();
  return (
    <InfoWindow
      state={flagged(showWarningModal, setShowWarningModal)}
      message={strings.YouCanCallOnCurrentAppointmentOnly}
    />
  );
}

/** The time of a short call is over. */
function WarningVelmorModal() {
  const { showWarningVelmorModal, setShowWarningVelmorModal } = useChatContext();
  return (
    <InfoWindow
      state={flagged(showWarningVelmorModal, setShowWarningVelmorModal)}
      message={strings.YouCanCallOnCurrentAppointmentVelmorOnly}
    />
  );
}

function DeleteSuccessModal() {
  const { showDeleteSuccessModal, setShowDeleteSuccessModal } = useChatContext();
  return (
    <InfoWindow
      state={flagged(showDeleteSuccessModal, setShowDeleteSuccessModal)}
      message={strings.chatDeleted}
    />
  );
}

/** The card that asks for a plan has gone by then: the request itself stands in its place. */
function PlanRequestedModal() {
  const { showPlanRequestedModal, setShowPlanRequestedModal } = useChatContext();
  const state = flagged(showPlanRequestedModal, setShowPlanRequestedModal);
  return (
    <Sheet
      hidesTitle
      state={state}
      title={strings.requestSuccessfullySent}
      action={<ActionButton btnText={strings.done2} onPress={state.onClose} />}
    >
      <View style={styles.message}>
        <SheetMessage>{strings.requestSuccessfullySent}</SheetMessage>
      </View>
    </Sheet>
  );
}

interface AppointmentTransferringModalProps {
  /** Whether the chat's appointment moves to another consultant, as the servers report it. */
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
    <InfoWindow
      state={{
        show: useWindowTurn(show),
        onClose: () => setShow(false),
        onCloseAnimationFinished: () => navigation.popToTop(),
      }}
      message={strings.appointmentTransferredToAnontherConsultant}
    />
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center' },
});
