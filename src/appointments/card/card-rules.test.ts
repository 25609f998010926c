import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { mayBeRated } from '@/server/appointments';
import { isWholeRow, offeredActions } from './card-actions';
import { statusLook } from './status-look';

type Fields = Omit<AppointmentRecord, '_id'>;

const paid: Fields = { type: 'scheduled', appointment_status: 'is-paid', consultant: { _id: 'c1' } };
const toPay: Fields = { ...paid, appointment_status: 'un-paid' };
const over: Fields = { ...paid, status: 'completed', duration: 45, durationPercentage: 90 };
const written = { medicinePrescription: 'p1', perscription: { perscription: 'Rest.' } };

test.each<[string, Fields, actions: string]>([
  ['to come', { ...paid, status: 'pending' }, 'chat'],
  ['over', { ...over, ...written }, 'chat rate prescription recommendation'],
  ['expired', { ...over, ...written, status: 'expired' }, 'prescription recommendation'],
  ['that the insurer pays, without a time', { ...toPay, insuranceRequestItem: { _id: 'r1' } }, 'chooseTime'],
  ['in person', { ...paid, status: 'pending', isInPersonSession: true }, 'addToCalendar'],
  ['in person, called off', { ...paid, status: 'cancelled', isInPersonSession: true }, ''],
  ['that nobody has taken', { type: 'instant', status: 'pending', consultant: null }, ''],
])('the card of a session %s', (_what, fields, actions) => {
  const session = { _id: 'a1', ...fields };
  expect(offeredActions(session, mayBeRated(session, Date.now())).join(' ')).toBe(actions);
});

test('from three buttons on, two share a row', () => {
  const rows = (count: number) => Array.from({ length: count }, (_, at) => isWholeRow(at, count));
  expect([2, 3, 4].map(rows)).toEqual([
    [true, true],
    [true, false, false],
    [false, false, false, false],
  ]);
});

test.each<[string, Parameters<typeof statusLook>[0] & { insurer?: Fields }, text: string, tells: string]>([
  ['pending', {}, 'AppointmentUpcoming', ''],
  ['completed', { isFollowUp: true }, 'AppointmentFollowUp', 'followUp'],
  ['pending', { insurer: { insurancePreAuthRequestStatus: 'pending' } }, 'preAuthPending', 'approval'],
  ['expired', { insurer: { insurancePreAuthRequestStatus: 'rejected' } }, 'rejected', ''],
  ['completed', { insurer: { insurancePreAuthRequestStatus: 'approved' } }, 'AppointmentEnded', ''],
  [
    'pending',
    { insurer: { insurancePreAuthRequestStatus: 'pending', isInsuranceFollowUp: undefined } },
    'AppointmentUpcoming',
    '',
  ],
])('%s with %o says %s', (status, { insurer, ...given }, text, tells) => {
  const insured = { _id: 'a1', coveredByInsurance: true, isInsuranceFollowUp: false, ...insurer };
  const look = statusLook({ status, ...given, appointment: insurer && insured });
  expect([look.text, look.tells ?? '']).toEqual([strings[text as 'rejected'], tells]);
});
