import { type AppointmentRecord } from '@/foundation/store';
import {
  lacksApproval,
  mayBeCancelled,
  mayBeRated,
  mayBeSurveyed,
  offeredReasons,
  offersChat,
} from './rules';

const HOUR = 3_600_000;
const now = Date.UTC(2026, 2, 10, 12);
type Fields = Omit<AppointmentRecord, '_id'>;
const session = (fields: Fields): AppointmentRecord => ({ _id: 'a', ...fields });

const over: Fields = { status: 'completed', duration: 45, durationPercentage: 30, completed_at: now - HOUR };
const rate = { rate: 4 };

test.each<[string, Fields, asked: 'rating' | 'survey' | 'nothing']>([
  ['just now', {}, 'rating'],
  ['without a moment', { completed_at: undefined }, 'rating'],
  ['a moment before the end of the fourth day', { completed_at: now - 96 * HOUR + 1 }, 'rating'],
  ['four days ago', { completed_at: now - 96 * HOUR }, 'nothing'],
  ['after less than a third of its time', { durationPercentage: 29 }, 'nothing'],
  ['of five minutes', { duration: 5 }, 'nothing'],
  ['still running', { status: 'on-going' }, 'nothing'],
  ['rated', { rate }, 'survey'],
  ['rated, and short', { rate, durationPercentage: 10 }, 'survey'],
  ['rated four days ago', { rate, completed_at: now - 96 * HOUR }, 'nothing'],
  ['rated and surveyed', { rate, surveyRate: true }, 'nothing'],
])('a session that ended %s', (_how, fields, asked) => {
  const ended = session({ ...over, ...fields });
  expect([mayBeRated(ended, now), mayBeSurveyed(ended, now)]).toEqual([
    asked === 'rating',
    asked === 'survey',
  ]);
});

const insured: Fields = { type: 'scheduled', coveredByInsurance: true, isInsuranceFollowUp: false };

test.each<[string, Fields, chat: boolean, lacks?: boolean]>([
  ['paid', { type: 'scheduled', appointment_status: 'is-paid' }, true],
  ['unpaid', { type: 'scheduled', appointment_status: 'un-paid' }, false],
  ['unpaid and instant', { type: 'instant', appointment_status: 'un-paid' }, true],
  [
    'unpaid, for reassurance',
    { type: 'scheduled', appointment_status: 'un-paid', isVelmorAppointment: true },
    true,
  ],
  ['in person', { type: 'scheduled', isInPersonSession: true }, false],
  ['expired', { type: 'instant', status: 'expired' }, false],
  ['waiting for the insurer', { ...insured, insurancePreAuthRequestStatus: 'pending' }, false, true],
  ['not yet sent to the insurer', insured, false, true],
  ['approved', { ...insured, insurancePreAuthRequestStatus: 'approved' }, true],
  ['insured, of an unknown kind', { ...insured, isInsuranceFollowUp: undefined }, true],
])('the chat of a session that is %s', (_what, fields, chat, lacks = false) => {
  expect([offersChat(session(fields)), lacksApproval(session(fields))]).toEqual([chat, lacks]);
});

test('a session can be cancelled if a reason can be given by then', () => {
  const reason = (allowAfterDurationInMin: number) => ({
    _id: String(allowAfterDurationInMin),
    text: '',
    refundPercent: 100,
    allowAfterDurationInMin,
  });
  const reasons = [reason(15), reason(0)];
  const ids = (minutes: number) => offeredReasons(reasons, now - minutes * 60_000, now).map(({ _id }) => _id);
  expect([ids(-10), ids(15), ids(16)]).toEqual([['0'], ['0'], ['15', '0']]);

  const coming = {
    status: 'pending',
    type: 'scheduled',
    dateV3: '2026-03-10T00:00:00.000Z',
    startSlot: 780,
  } as const;
  const can = (fields: Fields, given = reasons) =>
    mayBeCancelled(session({ ...coming, ...fields }), given, now);
  expect(can({})).toBe(true);
  expect(can({}, [reason(15)])).toBe(false);
  expect(can({ status: 'on-going' })).toBe(false);
  expect(can({ progSubscription: 'p' })).toBe(false);
  expect(can({ heldByConsultant: true })).toBe(false);
  expect(can({ type: 'instant', consultant: null })).toBe(false);
  expect(can({ type: 'instant', consultant: { _id: 'c' } })).toBe(true);
});
