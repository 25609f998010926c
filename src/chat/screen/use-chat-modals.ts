import { useEffect, useState } from 'react';
import { hasPhoneAccount } from '@/calls';
import { getCameraPermission, getMicPermission } from '@/foundation/permissions';
import { type CurrentAppointment } from '@/foundation/store';
import { type ChatPermission } from '@/shared/conversation/conversation';
import { type ChatSheets } from '../chat-context';
import { useQuestionsAfter } from './use-questions-after';

const noPlan: ChatSheets['treatmentPlanDetailsModal'] = { show: false, item: null };

/** Which sheet of the chat is open. Some open by themselves after the session. */
export function useChatModals(appointment: CurrentAppointment): ChatSheets {
  const [showRatingModal, setShowRatingModal] = useState(false);
  const [showFollowUpModal, setShowFollowUpModal] = useState(false);
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<ChatPermission>('mic');
  const [cameraPermission, setCameraPermission] = useState(false);
  const [micPermission, setMicPermission] = useState(false);
  const [showWarningModal, setShowWarningModal] = useState(false);
  const [showWarningVelmorModal, setShowWarningVelmorModal] = useState(false);
  const [showImagesModal, setShowImagesModal] = useState(false);
  const [showDeleteSuccessModal, setShowDeleteSuccessModal] = useState(false);
  const [showPlanRequestedModal, setShowPlanRequestedModal] = useState(false);
  const [showConsultantErrorModal, setShowConsultantErrorModal] = useState(false);
  const [showErrorModalMessage, setShowErrorModalMessage] = useState<string | false>(false);
  const [showCaseStudyModal, setShowCaseStudyModal] = useState(false);
  const [prescriptionData, setPrescriptionData] = useState<ChatSheets['prescriptionData']>(null);
  const [medicalReportData, setMedicalReportData] = useState<ChatSheets['medicalReportData']>(null);
  const [showProgramRateModal, setShowProgramRateModal] = useState(false);
  const [treatmentPlanDetailsModal, setTreatmentPlanDetailsModal] = useState(noPlan);
  const [showNoInternetModal, setShowNoInternetModal] = useState(false);
  const [showCallkeepModal, setShowCallkeepModal] = useState(false);

  useEffect(() => {
    void hasPhoneAccount().then((isRegistered) => setShowCallkeepModal(!isRegistered));
    // Reading what is allowed asks the patient nothing.
    void getMicPermission().then(setMicPermission);
    void getCameraPermission().then(setCameraPermission);
  }, []);

  useQuestionsAfter(appointment, {
    followUp: () => setShowFollowUpModal(true),
    program: () => setShowProgramRateModal(true),
    consultant: () => setShowRatingModal(true),
  });

  return {
    showRatingModal,
    setShowRatingModal,
    showFollowUpModal,
    setShowFollowUpModal,
    showPermissionModal,
    setShowPermissionModal,
    permissionType,
    setPermissionType,
    cameraPermission,
    setCameraPermission,
    micPermission,
    setMicPermission,
    showWarningModal,
    setShowWarningModal,
    showWarningVelmorModal,
    setShowWarningVelmorModal,
    showImagesModal,
    setShowImagesModal,
    showDeleteSuccessModal,
    setShowDeleteSuccessModal,
    showPlanRequestedModal,
    setShowPlanRequestedModal,
    showConsultantErrorModal,
    setShowConsultantErrorModal,
    showErrorModalMessage,
    setShowErrorModalMessage,
    showCaseStudyModal,
    setShowCaseStudyModal,
    prescriptionData,
    setPrescriptionData,
    medicalReportData,
    setMedicalReportData,
    showProgramRateModal,
    setShowProgramRateModal,
    treatmentPlanDetailsModal,
    setTreatmentPlanDetailsModal,
    showNoInternetModal,
    setShowNoInternetModal,
    showCallkeepModal,
    setShowCallkeepModal,
  };
}
