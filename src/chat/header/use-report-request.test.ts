import dayjs from 'dayjs';
import { reportRefusal } from './use-report-request';

const now = Date.UTC(2026, 5, 15, 12);
const daysAgo = (days: number) => dayjs(now).subtract(days, 'day').valueOf();

const patient = { nationalId: '1012345678', isUnder18: false };
const session = { id: 's2', completed_at: daysAgo(2), duration: 30, firstCompletedPaidAppointment: 's1' };

test.each([
  ['a later short session', {}, {}, undefined],
  [
    'a patient without an identity number, whatever else',
    { nationalId: '' },
    { completed_at: 0 },
    'identity',
  ],
  ['a patient whose birth date is still sealed', { isUnder18: undefined }, {}, 'identity'],
  ['a minor', { isUnder18: true }, {}, 'sorryLessThan18Age'],
  ['29 days later', {}, { completed_at: daysAgo(29) }, undefined],
  ['30 days later', {}, { completed_at: daysAgo(30) }, 'sorryMore30Days'],
  ['a short first session', {}, { id: 's1', duration: 44 }, 'sorrylessThan45Mins'],
  ['a long first session', {}, { id: 's1', duration: 45 }, undefined],
])('a medical report for %s', (_case, who, what, refusal) => {
  expect(reportRefusal({ ...patient, ...who }, { ...session, ...what }, now)).toBe(refusal);
});
