import { defineContext } from '@/foundation/define-context';
import { type CurrentAppointment, type MedicinePrescription } from '@/foundation/store';
import { type VelmorAppointmentNode } from '@/server/chat';
import { type ConsultantProfile } from '@/server/consultants';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { type Conversation } from '@/shared/conversation/conversation';
import { type VerifyIdentity } from '@/sign-in';

type Setter<Value> = (value: Value) => void;

/** Which sheet of the chat is open, and what some of them show. */
export type ChatSheets = {
  showRatingModal: boolean;
  setShowRatingModal: Setter<boolean>;
  showFollowUpModal: boolean;
  setShowFollowUpModal: Setter<boolean>;
  cameraPermission: boolean;
  setCameraPermission: Setter<boolean>;
  /** Calls are possible only while the session runs. */
  showWarningModal: boolean;
  setShowWarningModal: Setter<boolean>;
  /** The time of a short call is over. */
  showWarningVelmorModal: boolean;
  setShowWarningVelmorModal: Setter<boolean>;
  showDeleteSuccessModal: boolean;
  setShowDeleteSuccessModal: Setter<boolean>;
  /** The consultant has been asked for a plan. */
  showPlanRequestedModal: boolean;
  setShowPlanRequestedModal: Setter<boolean>;
  showConsultantErrorModal: boolean;
  setShowConsultantErrorModal: Setter<boolean>;
  showCaseStudyModal: boolean;
  setShowCaseStudyModal: Setter<boolean>;
  /** Waits for the identity check. */
  prescriptionData: MedicinePrescription | null;
  setPrescriptionData: Setter<MedicinePrescription | null>;
  /** The id of a medical report that waits for it. */
  medicalReportData: string | null;
  setMedicalReportData: Setter<string | null>;
  showProgramRateModal: boolean;
  setShowProgramRateModal: Setter<boolean>;
  treatmentPlanDetailsModal: { show: boolean; item: ChatDisplayMessage | null };
  setTreatmentPlanDetailsModal: Setter<{ show: boolean; item: ChatDisplayMessage | null }>;
  showNoInternetModal: boolean;
  setShowNoInternetModal: Setter<boolean>;
  /** Asks to switch on the phone's own call screen. */
  showCallkeepModal: boolean;
  setShowCallkeepModal: Setter<boolean>;
};

/** What the chat of an appointment holds for all that stands in it. */
export type ChatState = Conversation &
  ChatSheets & {
    /** The history couldn't be loaded. */
    isError: boolean;
    /** The exchange of keys isn't done, and no text can be read or sent yet. */
    showPending: boolean;
    /** Texts can be read and sent. */
    hasKey: boolean;
    /** No text can be read or sent, because no key has come. */
    isKeyMissing: boolean;
    /** A text has been drawn that doesn't open. The consultant may have a newer key for it. */
    tellOfClosed: (messageKey: string) => void;
    /** Marks the patient's own messages as deleted. */
    deleteChat: () => Promise<void>;

    /** When a reassurance session and its calls end. */
    velmorAppointment: VelmorAppointmentNode | null;
    /** The appointment of this chat, also while another one is in front. */
    appointment: CurrentAppointment;
    verifyIdNumber: VerifyIdentity;
    /** Its fields are missing until it has loaded. */
    consultant: Partial<ConsultantProfile>;
    /** The consultant's profile waits for a connection. */
    isPaused: boolean;
  };

export const [ChatContext, useChatContext] = defineContext<ChatState>('ChatContext');
