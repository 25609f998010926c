import { sessionStart } from './session-start';

const at = (hour: number, minute = 0) => new Date(2024, 4, 7, hour, minute).getTime();
const dateV3 = new Date(at(0)).toISOString();

test.each([
  ['a moment, whatever slot an instant session has', { dateV3, startSlot: 0, start_time: at(12) }, at(12)],
  ['the booked slot before a time of the day', { dateV3, startSlot: 0, start_time: 905 }, at(0)],
  ['minutes of the day', { dateV3, start_time: '905' }, at(15, 5)],
  ['milliseconds', { start_time: at(12) }, at(12)],
  ['a clock text', { dateV3, start_time: '09:30 PM' }, at(21, 30)],
  ['a clock text of an older record', { date: '07/05/2024', start_time: '09:30 AM' }, at(9, 30)],
  ['no time', { dateV3 }, undefined],
  ['no day', { start_time: 905 }, undefined],
  ['an unreadable time', { dateV3, start_time: 'soon' }, undefined],
])('a session starts at %s', (_kind, appointment, start) => {
  expect(sessionStart(appointment)).toBe(start);
});
