/*
 * Draws a card in the chat whose button raises a flag in `ChatContext`; the window itself is left
 * to whoever reads that flag.
 */
import { useContext } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { caseStudyIcon } from '../icons';
import { CardButton } from './CardButton';
import { PlanCard } from './PlanCard';

/** Asks for what the consultant should know beforehand. */
export const CaseStudyComponent = () => (
  <PlanCard icon={caseStudyIcon} title={strings.caseStudy} text={strings.caseStudyMessage}>
    <Start />
  </PlanCard>
);

/**
 * Reads the context itself, so a change there redraws this button and not the card around it.
 */
function Start() {
  const { setShowCaseStudyModal } = useContext(ChatContext);
  return <CardButton kind="secondary" label={strings.start2} onPress={() => setShowCaseStudyModal(true)} />;
}
