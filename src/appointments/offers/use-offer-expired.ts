import { useState } from 'react';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { isPast } from './countdown';
import { ADDITIONAL, type OfferedPlan } from './plan-offer';

/** Whether a consultant has taken the plan back. Nobody knows before the database has answered. */
function useIsWithdrawn(planId: string) {
  const userId = useUserId();
  const [plans, setPlans] = useState<string[]>();
  useFirebaseListener(() => {
    if (!isKey(userId) || planId === ADDITIONAL) return undefined;
    return onValue(`treatment-plans/${userId}`, (node) => setPlans(Object.keys(asRecord(node))));
  }, [userId, planId]);
  return planId !== ADDITIONAL && plans !== undefined && !plans.includes(planId);
}

/** Whether the extra discount of an offer is gone. The countdown says when its time is up. */
export function useOfferExpired({ _id, endDate }: OfferedPlan) {
  const isWithdrawn = useIsWithdrawn(_id);
  const [endedAt, setEndedAt] = useState(() => (isPast(endDate) ? endDate : undefined));
  const hasEnded = endedAt !== undefined && endedAt === endDate;
  return {
    isExpired: isWithdrawn || hasEnded,
    /** The phone may have slept through the last ticks. */
    isExpiredNow: () => isWithdrawn || isPast(endDate),
    end: () => setEndedAt(endDate),
  };
}
