import { type ShownRecord } from '@/server/mood';
import { calculateDrawingValues, DAY, levelOf } from './drawing-values';
import { marksOf, weekOf } from './moods-by-day';

const days = (...ranks: (number | null)[]) =>
  ranks.map((rank) => (rank === null ? {} : { data: { mood: { rank } } }));
const RISE = levelOf(1) - levelOf(-1);

test('lines grow one after the other, and a gap takes its time', () => {
  const up = Math.hypot(DAY, RISE);
  const values = calculateDrawingValues(days(null, -1, 1, null, 1, 0, 0));
  expect(values.map(({ line }) => line && Math.round(line.length))).toEqual([
    undefined,
    Math.round(up),
    2 * DAY,
    undefined,
    Math.round(Math.hypot(DAY, levelOf(1) - levelOf(0))),
    DAY,
    undefined,
  ]);
  expect(values[1]!.line!.rotateZ).toBeGreaterThan(0);
  expect(values[4]!.line!.rotateZ).toBeLessThan(0);
  expect(values.slice(0, 5).map(({ delay }) => Math.round(delay))).toEqual([
    500,
    500,
    Math.round(500 + 2 * up),
    Math.round(500 + 2 * up + 4 * DAY),
    Math.round(500 + 2 * up + 6 * DAY),
  ]);
});

test.each([
  ['one record, today', days(null, null, null, null, null, null, 1)],
  ['a level that nobody knows', days(null, null, null, null, null, 3, 1)],
])('%s has no line', (_what, week) => {
  const values = calculateDrawingValues(week);
  expect(values.every(({ line, delay }) => !line && delay === 500)).toBe(true);
});

const at = (day: number, hour: number) =>
  ({ _id: `${day} ${hour}`, date: new Date(2026, 11, day, hour).getTime() }) as ShownRecord;

test('a day of the week shows its latest record, a day of the month its earliest', () => {
  const newestFirst = [at(23, 20), at(23, 8), at(20, 0)];
  const week = weekOf('2026-12-23', newestFirst, [], 'en');
  expect(week.map(({ dayName }) => dayName)).toEqual(['Thu', 'Fri', 'Sat', 'Sun', 'Mon', 'Tue', 'Wed']);
  expect(week.map(({ data }) => data && '_id' in data && data._id)).toEqual([
    undefined,
    undefined,
    undefined,
    '20 0',
    undefined,
    undefined,
    '23 20',
  ]);
  const marks = marksOf(newestFirst.toReversed());
  expect([...marks].map(([day, { _id }]) => [day, _id])).toEqual([
    ['2026-12-20', '20 0'],
    ['2026-12-23', '23 8'],
  ]);
});
