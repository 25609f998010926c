import { useUserId } from '@/foundation/here';
import { asFlag, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { http } from '@/server/client';
import { extendResult, keyOf, queryClient, useServerQuery } from '@/server/query';

export type HalvioPlusPlan = {
  _id: string;
  /** "GOLD"; any other is the silver one. */
  type: string;
  /** Riyals. */
  price: { newPrice: number };
  /** For how long, in words. */
  expirationLabel: LocalText;
  /** Free sessions. */
  sessions: number;
  /** Discount in percent on sessions and programs. */
  amount: number;
  /** Free ones in a month. */
  supportGroups: number;
  courses: number;
};

export function readPlan(value: unknown): HalvioPlusPlan {
  const plan = asRecord(value);
  return {
    _id: asText(plan._id),
    type: asText(plan.type),
    price: { newPrice: asNumber(asRecord(plan.price).newPrice) },
    expirationLabel: asLocalText(plan.expirationLabel),
    sessions: asNumber(plan.sessions),
    amount: asNumber(plan.amount),
    supportGroups: asNumber(plan.supportGroups),
    courses: asNumber(plan.courses),
  };
}

/** What a Plus member has used. */
export type HalvioPlusUsage = {
  expired: boolean;
  /** The member's discount in percent. */
  amount: number;
  /** Free sessions that were used. */
  freeAppointmentsCount: number;
  /** Courses and support groups that were taken free in this month. Without a count nothing is free. */
  coursesCount: number | undefined;
  groupsCount: number | undefined;
  patientHalvioPlusEndDate: string;
  subscriptionId: { plan: HalvioPlusPlan };
};

const readCount = (value: unknown) => (value == null || value === '' ? undefined : asNumber(value));

function readUsage(value: unknown): HalvioPlusUsage {
  const record = asRecord(value);
  return {
    expired: asFlag(record.expired),
    amount: asNumber(record.amount),
    freeAppointmentsCount: asNumber(record.freeAppointmentsCount),
    coursesCount: readCount(record.coursesCount),
    groupsCount: readCount(record.groupsCount),
    patientHalvioPlusEndDate: asText(record.patientHalvioPlusEndDate),
    subscriptionId: { plan: readPlan(asRecord(record.subscriptionId).plan) },
  };
}

/** Null for a patient who was never a member, for whom the reply is empty. */
export async function getHalvioPlusSubscriptionApi() {
  const { data } = await http.get<unknown>('api/halvio-plus/usage', { headers: { apiversion: 'v3' } });
  return Object.keys(asRecord(data)).length ? readUsage(data) : null;
}

export const halvioPlusSubscriptionKey = keyOf('halvio-plus-subscription');

/**
 * Waits until the membership is known. It fills the entry of `useHalvioPlusSubscription`, and always asks,
 * since the patient may have bought one on another device.
 */
export const loadHalvioPlusSubscription = () =>
  queryClient.fetchQuery({
    queryKey: halvioPlusSubscriptionKey(),
    queryFn: getHalvioPlusSubscriptionApi,
    staleTime: 0,
  });

/** Milliseconds. The server takes a booking first, and counts it for the membership a moment later. */
const COUNTING = 2000;

/** Called after the membership has paid for something. */
export const readUsageSoon = () =>
  void setTimeout(
    () => void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey() }),
    COUNTING,
  );

/** Whether the patient is a Plus member, and what is left of it. For a guest no request is sent. */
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

/** A membership pays for this many courses in a month, and for as many support groups. */
const FREE_IN_A_MONTH = 2;

/** Whether the membership pays for one more course or group, after `used` of them. Ignores its end. */
export const isPaidByPlus = (used: number | undefined) => used !== undefined && used < FREE_IN_A_MONTH;

/** What a membership still gives free. Without one, or after its end, everything is 0. */
export function freeWithPlus(usage: HalvioPlusUsage | null | undefined) {
  const left = (total: number, used: number) => (usage && !usage.expired ? Math.max(0, total - used) : 0);
  return {
    sessions: left(usage?.subscriptionId.plan.sessions ?? 0, usage?.freeAppointmentsCount ?? 0),
    courses: left(FREE_IN_A_MONTH, usage?.coursesCount ?? FREE_IN_A_MONTH),
    groups: left(FREE_IN_A_MONTH, usage?.groupsCount ?? FREE_IN_A_MONTH),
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
