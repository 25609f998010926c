import { useState } from 'react';
import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { chatIdOf } from '@/chat';
import { isKey } from '@/foundation/text';
import { readOnce } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';

type PlanItems = Record<string, { appointment?: string }>;

/** Whether a treatment plan is offered: not to who has asked for one in this session already. */
export function usePlanOffer() {
  const [showTreatmentPlanCard, setShowTreatmentPlanCard] = useState(false);
  const { _id, consultant } = useCallAppointment() ?? {};
  const userId = useUserId();
  const chatId = consultant && userId ? chatIdOf(consultant._id, userId) : undefined;
  useFirebaseListener(() => {
    if (!_id || !isKey(chatId)) return;
    let isWanted = true;
    const query = { path: `messages/${chatId}`, orderByChild: 'type', equalTo: 'TREATMENT-PLAN' };
    readOnce<PlanItems>(query).then(
      (items) => {
        const hasAsked = Object.values(items ?? {}).some(({ appointment }) => appointment === _id);
        if (isWanted) setShowTreatmentPlanCard(!hasAsked);
      },
      () => {},
    );
    return () => void (isWanted = false);
  }, [_id, chatId]);
  return { showTreatmentPlanCard, setShowTreatmentPlanCard };
}
