import { useContext, useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { type PlanMessage, TreatmentPlanDetailsModal } from '@/appointments';
import { FollowUpModal, RateModal } from '@/appointments/rating';
import { CallKeepPermissionModal } from '@/calls';
import { ChatContext } from '@/foundation/contexts';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsVerifyId } from '@/medical/documents';
import { ProgramOrEventRateModal, type Rated } from '@/programs/rating';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { useKept } from '@/ui-kit/sheets/use-kept';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { Afterwards } from '@/ui-kit/view/Afterwards';
import { CaseStudyModal } from '../notes/CaseStudyModal';
import { DeleteSuccessModal, PlanRequestedModal, WarningModal, WarningVelmorModal } from '../notes/notices';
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

interface ChatModalsProps extends ChatSheetOffsets {
  showMediaModal: boolean;
  setShowMediaModal: (show: boolean) => void;
}

/** All sheets of an appointment's chat. Whatever wants to open while the messages load waits for them. */
export function ChatModals(props: ChatModalsProps) {
  const { chatLoading } = useContext(ChatContext);
  const [hasLoaded, setHasLoaded] = useState(!chatLoading);
  if (!chatLoading && !hasLoaded) setHasLoaded(true);
  if (!hasLoaded) return null;
  return (
    <Afterwards>
      <Sheets {...props} />
    </Afterwards>
  );
}

/** A sheet that opens with a value stays up, with that value, until its host has let go of it. */
function useValueSheet<Value>(value: Value | null, onClose: () => void): SheetState<Value> {
  const isShown = value !== null;
  const kept = useKept(value, isShown);
  return { ...useShownSheet(isShown, onClose), value: kept ?? undefined };
}

function ratedProgram({ program, progSubscription, consultant }: CurrentAppointment): Rated | null {
  if (!program || !progSubscription) return null;
  return { programId: program._id, programSubscriptionId: progSubscription, consultantId: consultant?._id };
}

function Sheets(props: ChatModalsProps) {
  const chat = useContext(ChatContext);
  const { appointment } = chat;

  const followUp = useShownSheet(chat.showFollowUpModal, () => chat.setShowFollowUpModal(false));
  const rating = useValueSheet(chat.showRatingModal ? appointment : null, () =>
    chat.setShowRatingModal(false),
  );

  const { show: wantsPlan, item: plan } = chat.treatmentPlanDetailsModal;
  const details = useValueSheet(wantsPlan ? (plan as PlanMessage | null) : null, () =>
    chat.setTreatmentPlanDetailsModal({ show: false, item: null }),
  );

  const program = useValueSheet(chat.showProgramRateModal ? ratedProgram(appointment) : null, () =>
    chat.setShowProgramRateModal(false),
  );

  const medicalReport = chat.medicalReportData === null ? null : { _id: chat.medicalReportData };
  const document = useValueSheet(chat.prescriptionData ?? medicalReport, () => {
    chat.setPrescriptionData(null);
    chat.setMedicalReportData(null);
  });
  const [isErrorDrawn, onErrorGone] = useDrawn(chat.showConsultantErrorModal);
  const { visible: isCallkeepDrawn, ...callkeep } = useShownSheet(chat.showCallkeepModal, () =>
    chat.setShowCallkeepModal(false),
  );

  return (
    <>
      <ConversationSheets {...props} />
      <FollowUpModal state={followUp} />
      <RateModal isInChat state={rating} animatedValue={props.translateYRateModal} />
      <TreatmentPlanDetailsModal
        state={details}
        consultant={appointment?.consultant}
        translateYModal={props.translateYTreatmentPlanDetailsModal}
      />
      <AppointmentDetailsVerifyId state={document} animatedValue={props.translateYPrescriptionModal} />
      <ProgramOrEventRateModal state={program} animatedValue={props.translateYRateProgramModal} />
      <CaseStudyModal translateY={props.translateYCaseStudyModal} />
      <WarningModal />
      <WarningVelmorModal />
      <DeleteSuccessModal />
      <PlanRequestedModal />
      {isCallkeepDrawn ? <CallKeepPermissionModal {...callkeep} /> : null}
      {isErrorDrawn ? (
        <ErrorWindow
          show={chat.showConsultantErrorModal}
          message={strings.someThingWentWrong}
          onClose={() => chat.setShowConsultantErrorModal(false)}
          onCloseAnimationFinished={onErrorGone}
        />
      ) : null}
      <NoInternetModal
        show={chat.showNoInternetModal}
        isGoBack={false}
        onClose={() => chat.setShowNoInternetModal(false)}
      />
    </>
  );
}
