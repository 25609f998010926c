import { asFlag, asNumber, asRecord } from '@/server/app-types';
import { useUserId } from '@/server/account';
import { http } from '@/server/client';
import { extendResult, useServerQuery } from '@/server/query';

/** What is left of a Plus membership. Fields that only the membership's own screens read pass through. */
export type HalvioPlusUsage = {
  expired: boolean;
  /** The member's discount in percent. */
  amount: number;
  /** Free sessions that were used. */
  freeAppointmentsCount: number;
  subscriptionId: { plan: { sessions: number } };
};

function readUsage(value: unknown): HalvioPlusUsage {
  const record = asRecord(value);
  const subscription = asRecord(record.subscriptionId);
  const plan = asRecord(subscription.plan);
  return {
    ...record,
    expired: asFlag(record.expired),
    amount: asNumber(record.amount),
    freeAppointmentsCount: asNumber(record.freeAppointmentsCount),
    subscriptionId: { ...subscription, plan: { ...plan, sessions: asNumber(plan.sessions) } },
  };
}

/** Nothing for somebody who never was a member: the reply is then empty. */
export async function getHalvioPlusSubscriptionApi() {
  const { data } = await http.get<unknown>('api/halvio-plus/usage', { headers: { apiversion: 'v3' } });
  return Object.keys(asRecord(data)).length ? readUsage(data) : null;
}

/** Whether the patient is a Plus member, and what is left of it. A guest is none, and nobody asks. */
export function useHalvioPlusSubscription(enabled = true) {
  const isPatient = Boolean(useUserId());
  const result = useServerQuery({
    queryKey: ['halvio-plus-subscription'],
    queryFn: getHalvioPlusSubscriptionApi,
    enabled: enabled && isPatient,
  });
  return extendResult(result, {
    isIdle: !enabled,
    get isLoading() {
      return enabled && isPatient && result.isLoading;
    },
    get isHalvioPlusSubscribed() {
      return Boolean(result.data && !result.data.expired);
    },
  });
}

/** What a membership changes on a consultant's card. */
export type MemberOffer = {
  /** Discount in percent, 0 without one. */
  amount: number;
  hasFreeSession: boolean;
};

export function useMemberOffer(): MemberOffer {
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const member = isHalvioPlusSubscribed ? data : undefined;
  const sessions = member?.subscriptionId.plan.sessions ?? 0;
  return { amount: member?.amount ?? 0, hasFreeSession: sessions > (member?.freeAppointmentsCount ?? 0) };
}
