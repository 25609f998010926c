/*
 * Draws the treatment plan card in one of three states. A sent plan gets a button that shows it, a
 * request already made gets a disabled one, and otherwise the patient can ask for a plan. Asking
 * goes to the server, and success raises the flag that `PlanRequestedModal` listens to. The opened
 * appointment decides whether the card appears at all.
 */
import { useChatContext } from '@/chat';
import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { requestTreatmentPlan } from '@/server/chat';
import { writeErrorText } from '@/server/failures';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { treatmentPlanIcon } from '../icons';
import { PlanCard, CardButton } from './cards';

/** A plan that the patient can ask for, has asked for, or that the consultant has sent. */
export function TreatmentPlanComponent({ item }: { item: ChatDisplayMessage }) {
  const { appointment } = useChatContext();
  const isSent = item.type === 'NEW_TREATMENT-PLAN';
  // A missing appointment or status counts as cancelled, so nothing can be requested before the
  // appointment is known.
  const isOver =
    appointment?.isRefunded || ['transferred', 'cancelled'].includes(appointment?.status ?? 'cancelled');
  // A plan already sent stays readable after a refund, transfer or cancellation; just the asking
  // ends. Velmor appointments show no card in either case.
  if (appointment?.isVelmorAppointment || (isOver && !isSent)) return null;
  // A message with a key is a request that was made, one without a key is the offer to make it.
  // The side also tells them apart from a sent plan, which stands at the end.
  return (
    <PlanCard
      isAtEnd={isSent}
      icon={treatmentPlanIcon}
      title={strings.treatmentPlan}
      text={isSent ? strings.consultantSentTreatmentPlan : strings.treatmentPlanMessage}
    >
      {isSent ? (
        <ShowPlan item={item} />
      ) : item.key ? (
        <CardButton kind="secondary" enabled={false} label={strings.requestSent} />
      ) : (
        <RequestPlan appointmentId={appointment?._id} />
      )}
    </PlanCard>
  );
}

function ShowPlan({ item }: { item: ChatDisplayMessage }) {
  const { setTreatmentPlanDetailsModal } = useChatContext();
  return (
    <CardButton
      kind="secondary"
      label={strings.showMore3}
      onPress={() => setTreatmentPlanDetailsModal({ show: true, item })}
    />
  );
}

function RequestPlan({ appointmentId }: { appointmentId?: string }) {
  const { setShowPlanRequestedModal } = useChatContext();
  const [isAsking, setIsAsking] = useState(false);
  const problem = useSheet<string>();
  const ask = async () => {
    // Leaves before the loading state is set, since the `finally` below would not run to reset it.
    if (!appointmentId) return;
    setIsAsking(true);
    try {
      await requestTreatmentPlan(appointmentId);
      setShowPlanRequestedModal(true);
    } catch (failure) {
      // The sheet carries the text of this failure, so each error can say something different.
      problem.open(writeErrorText(failure));
    } finally {
      setIsAsking(false);
    }
  };
  return (
    <>
      <CardButton
        kind="secondary"
        label={strings.requestPlan}
        isLoading={isAsking}
        onPress={() => void ask()}
      />
      <ErrorWindow state={problem} />
    </>
  );
}
