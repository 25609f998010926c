import { useContext } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Holds the place of the questions about the patient's case. */
export function CaseStudyModal({ translateY }: { translateY: ReportHolder }) {
  const { showCaseStudyModal, setShowCaseStudyModal } = useContext(ChatContext);
  const state = useShownSheet(showCaseStudyModal, () => setShowCaseStudyModal(false));
  return (
    <Sheet isTall state={state} title={strings.caseStudy} animatedValue={translateY}>
      <LaterNotice />
    </Sheet>
  );
}
