import { strings } from '@/foundation/strings';
import { type NearestIdleTime, readConsultant } from '@/server/consultants';
import { getCategory, getNearestIdleTime } from '@/server/consultants/nearest-slot';
import { calculateExperience, getRespondLabel } from '@/server/consultants/profile';
import { asCardItem, asSearchItem } from './card-item';

const nobody = { amount: 0, hasFreeSession: false };
const member = { amount: 20, hasFreeSession: true };
const consultant = (fields: object) => ({ ...readConsultant({ _id: 'a', ...fields }), indexForAnimation: 0 });

beforeEach(() => strings.setLanguage('en'));
afterEach(() => strings.setLanguage('ar'));

/** A slot of the newer kind at a moment of this device's clock. */
function slotAt(moment: Date): NearestIdleTime {
  const [date = '', time = ''] = moment.toISOString().split('T');
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return { date: date.split('-').reverse().join('/'), time: { from: hour * 60 + minute } };
}

test.each([
  [new Date(2024, 2, 5, 13, 0), '05 Mar • 01:00 PM', '05 مارس • 01:00 م'],
  [new Date(2024, 2, 5, 12, 30), '05 Mar • 12:30 PM', '05 مارس • 12:30 م'],
  [new Date(2024, 2, 5, 0, 5), '05 Mar • 12:05 AM', '05 مارس • 12:05 ص'],
])('the nearest free slot at %s', (moment, en, ar) => {
  expect(getNearestIdleTime(slotAt(moment), false)).toBe(en);
  expect(getNearestIdleTime(slotAt(moment), true)).toBe(ar);
  // Older schedules give a moment, or the time on the clock.
  const date = '05/03/2024';
  expect(getNearestIdleTime({ date, time: { from: moment.getTime() } }, false)).toBe(en);
  expect(getNearestIdleTime({ date, time: { from: en.slice(-8) } }, false)).toBe(en);
});

test('without a slot there is the caller’s text, or else “none”', () => {
  expect(getNearestIdleTime(null, false)).toBe(strings.none);
  expect(getNearestIdleTime({ date: '05/03/2024', time: null }, false, 'later')).toBe('later');
});

test('prices are those of 30 minutes, and members pay less, unless half the price is off already', () => {
  expect(asCardItem(consultant({ cost: 155, employeeCost: 100 }), 'en', nobody)).toMatchObject({
    cost: '77.50',
    employeeCost: '50 SAR / 30 min',
    halvioPlusCost: null,
    halvioPlusCostValue: null,
  });
  expect(asCardItem(consultant({ cost: 200 }), 'en', member)).toMatchObject({
    cost: '100',
    halvioPlusCost: '80 SAR / 30 min',
    halvioPlusCostValue: '80',
  });
  expect(asCardItem(consultant({ cost: 245 }), 'en', { ...member, amount: 15 }).halvioPlusCostValue).toBe(
    '104.13',
  );
  const halved = consultant({ cost: 200, canOffer50PercentDiscount: true });
  expect(asCardItem(halved, 'en', member).halvioPlusCost).toBeNull();
  expect(asSearchItem(consultant({ cost: 155 }), 'en', 'short').cost).toBe('77.5 SAR / 30 min');
});

test('a consultant who only takes former patients has no free time for others', () => {
  const nearestIdleTime = slotAt(new Date(2024, 2, 5, 13, 0));
  const fields = { nearestIdleTime };
  expect(asCardItem(consultant(fields), 'en', nobody)).toMatchObject({
    nearestIdleTime: '05 Mar • 01:00 PM',
    showNotify: false,
  });
  expect(asSearchItem(consultant(fields), 'en', 'short').nearestIdleTime).toBe(' 5.3.2024. 01:00 PM');
  const closed = consultant({ ...fields, allowOnlyOldPatientsBooking: true });
  const none = { nearestIdleTime: strings.none, showNotify: true };
  expect(asCardItem(closed, 'en', nobody)).toMatchObject(none);
  expect(asSearchItem(closed, 'en', 'short')).toMatchObject(none);
});

test('labels of a consultant', () => {
  expect([1, 2, 10, 11].map((years) => calculateExperience(years, 'ar'))).toEqual([
    'سنة واحدة',
    'سنتان',
    '10 سنوات',
    '11 سنة',
  ]);
  expect([1, 5].map((years) => calculateExperience(years, 'en'))).toEqual(['1 year', '5 years']);
  expect(['green', 'orange', ''].map((status) => getRespondLabel(status, 'ar'))).toEqual([
    '6 ساعات',
    '12 ساعة',
    '24 ساعة',
  ]);
  expect(getCategory('Family Consultant', true)).toBe('أسرية');
  expect(getCategory('Other', true)).toBe('');
  expect(getCategory('Other', false)).toBe('Other');
});
