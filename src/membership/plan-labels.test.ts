import { type HalvioPlusPlan } from '@/server/membership';
import {
  getCoursesLabel,
  getFreeSessionsLabel,
  getHalvioPlusPlanDetails,
  getSupportSessionsLabel,
  HalvioPlusContentEN,
} from './plan-labels';

test.each([
  [getFreeSessionsLabel, 0, undefined, undefined],
  [getFreeSessionsLabel, 1, 'جلسة مجانية واحدة', '1 Free Session'],
  [getFreeSessionsLabel, 2, 'جلستان مجانيتان', '2 Free Sessions'],
  [getFreeSessionsLabel, 11, '11 جلسات مجانية', '11 free sessions'],
  [getSupportSessionsLabel, 2, 'جلستين دعم / شهرياً', '2 Support sessions / month'],
  [getCoursesLabel, 1, 'دورة تدريبية واحدة / شهرياً', 'Training course / month'],
])('%p of %s', (label, count, arabic, english) => {
  expect([label(count, true), label(count, false)]).toEqual([arabic, english]);
});

test('a plan tells what it gives, and only gold has specialists', () => {
  const plan = { sessions: 0, amount: 25, supportGroups: 2, courses: 1 } as HalvioPlusPlan;
  const rows = getHalvioPlusPlanDetails(plan, false);
  expect(rows.map(({ label }) => label)).toEqual([
    '25% discount on Programs & Sessions',
    '2 Support sessions / month',
    'Training course / month',
    'Newsletter / month',
    'Verification on Halvio community',
  ]);
  const gold = getHalvioPlusPlanDetails({ ...plan, type: 'GOLD' }, false);
  expect(gold.at(-1)).toEqual({ label: 'consultants for you', isConsultants: true });
  expect(gold).toHaveLength(6);
  expect(HalvioPlusContentEN(20)[0]!.contentKey).toBe('20% discount on sessions for a year');
});
