import { strings } from '@/foundation/strings';
import { type AppointmentRecord } from './appointment-types';
import { formatAppointment } from './format-appointment';

const at = (hour: number, minute = 0) => new Date(2024, 4, 7, hour, minute).getTime();
const midnight = new Date(2024, 4, 7).toISOString();
const label = (appointment: Omit<AppointmentRecord, '_id'>, rtl = false) => {
  strings.setLanguage(rtl ? 'ar' : 'en');
  return formatAppointment({ _id: '1', ...appointment }, rtl);
};

test.each<[string, Omit<AppointmentRecord, '_id'>, string, string]>([
  [
    'minutes of the day',
    { isV3: true, dateV3: midnight, start_time: 905 },
    '07 May  3:05 PM',
    '07 مايو  3:05 م',
  ],
  [
    'milliseconds',
    { isV3: true, dateV3: midnight, start_time: at(12) },
    '07 May  12:00 PM',
    '07 مايو  12:00 م',
  ],
  ['older clock text', { date: midnight, start_time: '09:30 PM' }, '07 May 9:30PM', '07 مايو 9:30م'],
  ['older milliseconds', { date: midnight, start_time: at(0, 15) }, '07 May 12:15AM', '07 مايو 12:15ص'],
  ['instant', { type: 'instant', isV3: true }, 'Instant', 'فورية'],
  ['unreadable older time', { date: midnight, start_time: 'soon' }, '', ''],
  ['missing start', { isV3: true, dateV3: midnight }, '', ''],
])('start given as %s', (_kind, appointment, english, arabic) => {
  expect(label(appointment).dataAndTimeLabel).toBe(english);
  expect(label(appointment, true).dataAndTimeLabel).toBe(arabic);
});

test('the end of a running session has a two-digit hour and a small marker', () => {
  const ending = (end_time: number) => label({ status: 'on-going', end_time }).statusSubtitle;
  expect(ending(at(15, 5))).toBe('Your session ends at 03:05 pm');
  expect(ending(at(9))).toBe('Your session ends at 09:00 am');
  expect(label({ status: 'on-going', end_time: at(15, 5) }, true).statusSubtitle).toMatch(/ 03:05 م$/);
});

test('status, length and kind', () => {
  expect(label({ status: 'completed', isFollowUp: true, duration: 30 })).toMatchObject({
    statusLabel: 'Follow-up',
    statusSubtitleColor: 'RedBase',
    durationLabel: '30 minutes ',
    packageLabel: 'No',
  });
  expect(label({ status: 'completed', duration: 30 }, true)).toMatchObject({
    statusLabel: 'منتهية',
    durationLabel: '30 دقيقة ',
  });
  expect(label({ status: 'rejected' }).statusLabel).toBe('rejected');
  expect(label({ status: 'completed', isVelmorAppointment: true }).statusSubtitle).toBe(
    strings.thisAppointmentInVelmor,
  );
});
