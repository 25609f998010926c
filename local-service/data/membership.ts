/*
 * Describes the two membership plans and how much of them each member has used. A usage is derived
 * from a plan and then adjusted, so discount and end date follow the plan unless they are
 * overridden. Usages are kept in a map by patient id, and a patient without an entry has no
 * membership there.
 */
import { defineData, idOf, text, type Text } from '../records';
import { personId } from './people';

const DAY = 86_400_000;

export type Plan = {
  _id: string;
  type: 'GOLD' | 'SILVER';
  price: { newPrice: number; oldPrice: number };
  expirationLabel: Text;
  /** Days. */
  length: number;
  sessions: number;
  /** The discount on sessions and programs, in percent. */
  amount: number;
  supportGroups: number;
  courses: number;
};

/** What a member has used. */
export type Usage = {
  /**
   * Set by hand and not worked out from the end date, so both must be changed together.
   */
  expired: boolean;
  amount: number;
  freeAppointmentsCount: number;
  coursesCount: number;
  groupsCount: number;
  patientHalvioPlusEndDate: string;
  /** The patient's present plan has no id. */
  subscriptionId: { _id: string; plan: Omit<Plan, '_id'> };
};

/**
 * Silver first, gold second: the sample members pick their plans by position.
 */
const plans: [silver: Plan, gold: Plan] = [
  {
    _id: idOf('plus plan', 'silver'),
    type: 'SILVER',
    price: { newPrice: 149, oldPrice: 199 },
    expirationLabel: text('ثلاثة أشهر', 'three months'),
    length: 90,
    sessions: 1,
    amount: 15,
    supportGroups: 2,
    courses: 2,
  },
  {
    _id: idOf('plus plan', 'gold'),
    type: 'GOLD',
    price: { newPrice: 299, oldPrice: 499 },
    expirationLabel: text('سنة كاملة', 'a full year'),
    length: 365,
    sessions: 2,
    amount: 20,
    supportGroups: 2,
    courses: 2,
  },
];

/**
 * Drops the plan's id and keeps the rest as the present plan. A new gold usage ends 365 days from
 * now with a discount of 20, and whatever is passed as more wins. The subscription id depends on
 * the plan's type alone, so two gold members share it.
 */
export const usageOf = ({ _id: _plan, ...plan }: Plan, more: Partial<Usage> = {}): Usage => ({
  expired: false,
  amount: plan.amount,
  freeAppointmentsCount: 0,
  coursesCount: 0,
  groupsCount: 0,
  patientHalvioPlusEndDate: new Date(Date.now() + plan.length * DAY).toISOString(),
  subscriptionId: { _id: idOf('plus subscription', plan.type), plan },
  ...more,
});

/** A membership pays for this many support groups, and as many courses, a month. */
export const FREE_A_MONTH = 2;

export default defineData(() => ({
  plans,
  /** By patient. */
  usages: new Map<string, Usage>([
    [
      personId('member'),
      usageOf(plans[1], {
        freeAppointmentsCount: 1,
        groupsCount: 1,
        patientHalvioPlusEndDate: new Date(Date.now() + 3.5 * DAY).toISOString(),
      }),
    ],
    [
      personId('formerMember'),
      usageOf(plans[0], {
        expired: true,
        freeAppointmentsCount: 1,
        coursesCount: 2,
        patientHalvioPlusEndDate: new Date(Date.now() - 7 * DAY).toISOString(),
      }),
    ],
  ]),
}));
