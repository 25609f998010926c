import { asFlag, asNumber, asRecord, asText } from '@/server/app-types';
import { useUserId } from '@/server/account';
import { http } from '@/server/client';
import { extendResult, keyOf, queryClient, useServerQuery } from '@/server/query';

/** What a Plus member has used. Fields that only the membership's own screens read pass through. */
export type HalvioPlusUsage = {
  expired: boolean;
  /** The member's discount in percent. */
  amount: number;
  /** Free sessions that were used. */
  freeAppointmentsCount: number;
  /** Courses and support groups that were taken free in this month. */
  coursesCount: number;
  groupsCount: number;
  patientHalvioPlusEndDate: string;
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
    coursesCount: asNumber(record.coursesCount),
    groupsCount: asNumber(record.groupsCount),
    patientHalvioPlusEndDate: asText(record.patientHalvioPlusEndDate),
    subscriptionId: { ...subscription, plan: { ...plan, sessions: asNumber(plan.sessions) } },
  };
}

/** Nothing for somebody who never was a member: the reply is then empty. */
export async function getHalvioPlusSubscriptionApi() {
  const { data } = await http.get<unknown>('api/halvio-plus/usage', { headers: { apiversion: 'v3' } });
  return Object.keys(asRecord(data)).length ? readUsage(data) : null;
}

export const halvioPlusSubscriptionKey = keyOf('halvio-plus-subscription');

/** For what must not begin before the membership is known: it reads the entry that `useHalvioPlusSubscription` shows. */
export const loadHalvioPlusSubscription = () =>
  queryClient.fetchQuery({
    queryKey: halvioPlusSubscriptionKey(),
    queryFn: getHalvioPlusSubscriptionApi,
  });

/** Whether the patient is a Plus member, and what is left of it. A guest is none, and nobody asks. */
export function useHalvioPlusSubscription(enabled = true) {
  const isPatient = Boolean(useUserId());
  const result = useServerQuery({
    queryKey: halvioPlusSubscriptionKey(),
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

/** A membership pays for so many courses, and for as many support groups, in a month. */
const FREE_IN_A_MONTH = 2;

/** What a membership still gives for nothing; 0 of everything without one or after its end. */
export function freeWithPlus(usage: HalvioPlusUsage | null | undefined) {
  const left = (total: number, used: number) => (usage && !usage.expired ? Math.max(0, total - used) : 0);
  return {
    sessions: left(usage?.subscriptionId.plan.sessions ?? 0, usage?.freeAppointmentsCount ?? 0),
    courses: left(FREE_IN_A_MONTH, usage?.coursesCount ?? 0),
    groups: left(FREE_IN_A_MONTH, usage?.groupsCount ?? 0),
  };
}

/** What a membership changes on a consultant's card. */
export type MemberOffer = {
  /** Discount in percent, 0 without one. */
  amount: number;
  hasFreeSession: boolean;
};

export function useMemberOffer(): MemberOffer {
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  return {
    amount: isHalvioPlusSubscribed ? (data?.amount ?? 0) : 0,
    hasFreeSession: freeWithPlus(data).sessions > 0,
  };
}
