import { type MinuteRange } from '@/foundation/schedule';
import { beginningOf, earliestTime, firstDay, serverWindow, windowOfDay } from './time-windows';

const at = (hour: number, minute: number) => new Date(2026, 11, 22, hour, minute);
const placed = (slots: ReturnType<typeof serverWindow>) =>
  slots.map(({ date, slots: [slot] }) => [date.slice(0, 10), ...slot!.slot]);

afterEach(() => jest.restoreAllMocks());

test.each<[string, number, number[][]]>([
  ['UTC', 0, [[22, 0, 1440]]],
  [
    'Riyadh',
    180,
    [
      [21, 1260, 1440],
      [22, 0, 1260],
    ],
  ],
  [
    'New York',
    -300,
    [
      [22, 300, 1440],
      [23, 0, 300],
    ],
  ],
])('a day in %s is these days of the server', (_place, offset, days) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-offset);
  const expected = days.map(([day, ...slot]) => [`2026-12-${day}`, ...slot]);
  const window = windowOfDay('2026-12-22', new Date(2026, 11, 20));
  expect(placed(window)).toEqual(expected);
  expect(beginningOf(window)).toEqual({ selectedDay: '2026-12-22', selectedSlot: 0 });
});

test.each<[string, MinuteRange, number, unknown[][]]>([
  ['what is left of today', [600, 1440], 180, [['2026-12-22', 420, 1260]]],
  ['an early half hour', [60, 90], 180, [['2026-12-21', 1320, 1350]]],
  [
    'a half hour across the server’s midnight',
    [330, 360],
    345,
    [
      ['2026-12-21', 1425, 1440],
      ['2026-12-22', 0, 15],
    ],
  ],
  ['a half hour after tonight’s midnight', [1470, 1500], 180, [['2026-12-22', 1290, 1320]]],
])('%s', (_what, range, offset, slots) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-offset);
  expect(placed(serverWindow('2026-12-22', range))).toEqual(slots);
});

test('today starts now', () => {
  expect(windowOfDay('2026-12-22', at(10, 5))).toEqual(
    serverWindow('2026-12-22', [605, 1440]).map(({ slots: [slot], ...day }) => ({
      ...day,
      slots: [{ ...slot, rangeUtcId: expect.any(String) }],
    })),
  );
});

test.each([
  ['the limit and half an hour ahead, rounded up', '2026-12-22', at(9, 10), 60, 660, '2026-12-22'],
  ['late in the evening: after midnight', '2026-12-22', at(23, 50), 0, 1470, '2026-12-23'],
  ['the same time on the day it belongs to', '2026-12-23', at(23, 50), 0, 30, '2026-12-23'],
  ['any time of a later day', '2026-12-24', at(23, 50), 0, 0, '2026-12-23'],
])('the earliest time is %s', (_what, day, now, limit, minutes, first) => {
  expect(earliestTime(day, now, limit)).toBe(minutes);
  expect(firstDay(now, limit)).toBe(first);
});
