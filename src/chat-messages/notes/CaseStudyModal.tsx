import { useContext } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { CaseStudySheet } from '@/patient-profile/case-study';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';

/** The questions about whom the session of this chat is for. */
export function CaseStudyModal({ translateY }: { translateY: ReportHolder }) {
  const { appointment, showCaseStudyModal, setShowCaseStudyModal } = useContext(ChatContext);
  const state = useShownSheet(showCaseStudyModal, () => setShowCaseStudyModal(false));
  return <CaseStudySheet state={state} memberId={appointment?.familyMember} animatedValue={translateY} />;
}
