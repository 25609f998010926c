import { useEffect, useState } from 'react';
import { hasPhoneAccount } from '@/calls';
import { getCameraPermission } from '@/foundation/permissions';
import { type CurrentAppointment } from '@/foundation/store';
import { useToldOffline } from '@/ui-kit/sheets/use-told-offline';
import { type ChatSheets } from '../chat-context';
import { useQuestionsAfter } from './use-questions-after';

const noPlan: ChatSheets['treatmentPlanDetailsModal'] = { show: false, item: null };

/** Which sheet of the chat is open. Some open by themselves after the session. */
export function useChatModals(appointment: CurrentAppointment): ChatSheets {
  const [showRatingModal, setShowRatingModal] = useState(false);
  const [showFollowUpModal, setShowFollowUpModal] = useState(false);
  const [cameraPermission, setCameraPermission] = useState(false);
  const [showWarningModal, setShowWarningModal] = useState(false);
  const [showWarningVelmorModal, setShowWarningVelmorModal] = useState(false);
  const [showDeleteSuccessModal, setShowDeleteSuccessModal] = useState(false);
  const [showPlanRequestedModal, setShowPlanRequestedModal] = useState(false);
  const [showConsultantErrorModal, setShowConsultantErrorModal] = useState(false);
  const [showCaseStudyModal, setShowCaseStudyModal] = useState(false);
  const [prescriptionData, setPrescriptionData] = useState<ChatSheets['prescriptionData']>(null);
  const [medicalReportData, setMedicalReportData] = useState<ChatSheets['medicalReportData']>(null);
  const [showProgramRateModal, setShowProgramRateModal] = useState(false);
  const [treatmentPlanDetailsModal, setTreatmentPlanDetailsModal] = useState(noPlan);
  const [showNoInternetModal, setShowNoInternetModal] = useToldOffline();
  const [showCallkeepModal, setShowCallkeepModal] = useState(false);

  useEffect(() => {
    void hasPhoneAccount().then((isRegistered) => setShowCallkeepModal(!isRegistered));
    // Reading what is allowed asks the patient nothing.
    void getCameraPermission().then(setCameraPermission);
  }, []);

  useQuestionsAfter(appointment, {
    followUp: () => setShowFollowUpModal(true),
    isFollowUpOpen: showFollowUpModal,
    program: () => setShowProgramRateModal(true),
    consultant: () => setShowRatingModal(true),
  });

  return {
    showRatingModal,
    setShowRatingModal,
    showFollowUpModal,
    setShowFollowUpModal,
    cameraPermission,
    setCameraPermission,
    showWarningModal,
    setShowWarningModal,
    showWarningVelmorModal,
    setShowWarningVelmorModal,
    showDeleteSuccessModal,
    setShowDeleteSuccessModal,
    showPlanRequestedModal,
    setShowPlanRequestedModal,
    showConsultantErrorModal,
    setShowConsultantErrorModal,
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
