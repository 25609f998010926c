import { weeksOf } from './days';

test.each([
  ['begins on a Sunday and ends on a Saturday', new Date(2026, 1, 14), 4, 0, '2026-02-28'],
  ['reaches into a sixth week', new Date(2026, 4, 31), 6, 5, '2026-05-31'],
])('a month that %s', (_what, month, count, firstWeekday, lastDay) => {
  const weeks = weeksOf(month);
  expect(weeks).toHaveLength(count);
  expect(weeks[0]!.findIndex(Boolean)).toBe(firstWeekday);
  expect(weeks.flat().findLast(Boolean)!.dateString).toBe(lastDay);
});
