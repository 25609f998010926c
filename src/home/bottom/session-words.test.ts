import dayjs from 'dayjs';
import { strings } from '@/foundation/strings';
import { readAppointment } from '@/server/appointments';
import { dayOfSession, startOfSession, subtitleOf } from './session-words';

const now = dayjs('2024-05-07T08:00:00');
const dateV3 = dayjs('2024-05-07T00:00:00').toISOString();

beforeEach(() => strings.setLanguage('ar'));

test.each([
  ['today', { dateV3, startSlot: 12 * 60 + 5 }, { time: '12:05 م' }],
  ['tomorrow', { dateV3, startSlot: 33 * 60 }, { time: '9:00 ص', day: strings.tomorrow }],
  ['an old record without a time', { date: '07/05/2024', created_at: now.valueOf() }, undefined],
  ['a day without a time', { dateV3 }, undefined],
  ['a reassurance session', { dateV3, startSlot: 0, isVelmorAppointment: true }, undefined],
] as const)('the card says when the session is: %s', (_case, record, start) => {
  expect(startOfSession(readAppointment({ _id: 'a', type: 'scheduled', ...record }), now)).toEqual(start);
});

test('a day that is known shows without its time', () => {
  expect(dayOfSession(readAppointment({ _id: 'a', date: '07/05/2024' }))).toBe('الثلاثاء 7 مايو');
  expect(dayOfSession(readAppointment({ _id: 'a', created_at: now.valueOf() }))).toBe('');
});

test.each([
  ['pending', 'preAuthPending'],
  ['rejected', 'rejected'],
  [undefined, 'insurerNotAsked'],
] as const)('an insured session says what the insurer has answered: %s', (answer, text) => {
  const insured = { _id: 'a', status: 'pending', coveredByInsurance: true, isInsuranceFollowUp: false };
  const session = readAppointment({ ...insured, insurancePreAuthRequestStatus: answer });
  expect(subtitleOf(session)).toContain(strings[text]);
});
