import { strings } from '@/foundation/strings';
import { endOfSession, getEndMessage } from './end-time';

const at = (hour: number, minute: number, day = 4) => new Date(2026, 4, day, hour, minute).valueOf();

beforeEach(() => jest.useFakeTimers({ now: at(23, 50) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['a moment', at(21, 5), '09:05 PM', '09:05 م', at(21, 5)],
  ['a moment written as text', String(at(9, 5)), '09:05 AM', '09:05 ص', at(9, 5)],
  ['a clock text', '11:55 PM', '11:55PM', '11:55م', at(23, 55)],
  ['a clock text after midnight', '12:10 AM', '12:10AM', '12:10ص', at(0, 10, 5)],
])('%s tells when the session ends', (_kind, end_time, english, arabic, moment) => {
  expect(endOfSession({ end_time })).toBe(moment);
  expect(getEndMessage({ end_time }, false)).toBe(`${strings.yourAppointmentWillEndAt} ${english}`);
  expect(getEndMessage({ end_time }, true)).toBe(`${strings.yourAppointmentWillEndAt} ${arabic}`);
});

test('an end that nobody can read ends nothing and tells nothing', () => {
  for (const end_time of [undefined, 'soon', 12]) {
    expect([endOfSession({ end_time }), getEndMessage({ end_time }, false)]).toEqual([undefined, '']);
  }
  expect(getEndMessage({ isVelmorAppointment: true }, false)).toBe(strings.thisAppointmentInVelmor);
});
