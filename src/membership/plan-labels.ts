import { type HalvioPlusPlan } from '@/server/membership';
import {
  halvioPlusComuintyIcon,
  halvioPlusCourseIcon,
  halvioPlusDiscountIcon,
  halvioPlusEmailIcon,
  halvioPlusProgramIcon,
  halvioPlusSupportIcon,
} from './icons';

type Counts = { one: string; two: string; more: string };

/** Says how many of something a plan includes, and nothing where it includes none. */
const counted =
  (arabic: Counts, english: Counts) =>
  (count: number, isArabic: boolean): string | undefined => {
    const { one, two, more } = isArabic ? arabic : english;
    if (!count) return undefined;
    if (count === 1) return one;
    return count === 2 ? two : `${count} ${more}`;
  };

export const getFreeSessionsLabel = counted(
  { one: 'جلسة مجانية واحدة', two: 'جلستان مجانيتان', more: 'جلسات مجانية' },
  { one: '1 Free Session', two: '2 Free Sessions', more: 'free sessions' },
);
export const getSupportSessionsLabel = counted(
  { one: 'جلسة دعم واحدة / شهرياً', two: 'جلستين دعم / شهرياً', more: 'جلسات دعم / شهرياً' },
  { one: '1 Support session / month', two: '2 Support sessions / month', more: 'Support sessions / month' },
);
export const getCoursesLabel = counted(
  { one: 'دورة تدريبية واحدة / شهرياً', two: 'دورتين تدريبيتين / شهرياً', more: 'دورات تدريبية / شهرياً' },
  { one: 'Training course / month', two: '2 Training courses / month', more: 'Training courses / month' },
);

export type PlanDetail = {
  label: string;
  /** Follows the number of consultants who take part. */
  isConsultants?: true;
};

/** All that a plan gives, in the order in which it is told. */
export function getHalvioPlusPlanDetails(plan: HalvioPlusPlan, isArabic: boolean): PlanDetail[] {
  const { amount, type } = plan;
  const discount = isArabic
    ? `خصم ${amount}% على البرامج والجلسات`
    : `${amount}% discount on Programs & Sessions`;
  const labels = [
    getFreeSessionsLabel(plan.sessions, isArabic),
    amount ? discount : undefined,
    getSupportSessionsLabel(plan.supportGroups, isArabic),
    getCoursesLabel(plan.courses, isArabic),
    isArabic ? 'النشرة البريدية / شهرياً' : 'Newsletter / month',
    isArabic ? 'توثيق حسابك في مجتمع هالفيو' : 'Verification on Halvio community',
  ];
  const rows: PlanDetail[] = labels.flatMap((label) => (label ? [{ label }] : []));
  const consultants = isArabic ? 'مستشاراً لأجلك' : 'consultants for you';
  return type === 'GOLD' ? [...rows, { label: consultants, isConsultants: true }] : rows;
}

export type Benefit = { icon: string; contentKey: string };

const icons = [
  halvioPlusDiscountIcon,
  halvioPlusProgramIcon,
  halvioPlusSupportIcon,
  halvioPlusCourseIcon,
  halvioPlusEmailIcon,
  halvioPlusComuintyIcon,
];
const withIcons = (texts: string[]): Benefit[] =>
  texts.map((contentKey, at) => ({ icon: icons[at]!, contentKey }));

/**
 * What every membership gives, whatever the plan.
 * @deprecated Nothing uses it; take `getHalvioPlusPlanDetails`.
 */
export const HalvioPlusContentAR = (percentage: number, period?: string) =>
  withIcons([
    `خصم ${percentage}% على الاستشارات لمدة ${period || 'عام كامل'}`,
    `خصم ${percentage}% على الخطط العلاجية لمدة ${period || 'عام كامل'}`,
    'مجموعتين دعم مجانية بالشهر',
    'دورتين مجانية بالشهر',
    'نشرات بريدية خاصة لعملاء هالفيو بلس',
    'توثيق حسابك في مجتمع هالفيو',
  ]);

/** @deprecated Nothing uses it; take `getHalvioPlusPlanDetails`. */
export const HalvioPlusContentEN = (percentage: number, period?: string) =>
  withIcons([
    `${percentage}% discount on sessions for a ${period || 'year'}`,
    `${percentage}% discount on programs for a ${period || 'year'}`,
    '2 Support sessions/month',
    '2 Training courses/month',
    'Weekly newsletter/Month',
    'Verification on Halvio community',
  ]);
