import { countdownLabel, getDurationLabel } from './duration-label';

test.each([
  [undefined, '00:00'],
  [-5, '00:00'],
  [125.4, '02:05'],
  [59.6, '01:00'],
  [3725, '01:02:05'],
])('%s seconds read %s', (seconds, label) => {
  expect(getDurationLabel(seconds)).toBe(label);
});

test('a countdown always has its hours, all of them', () => {
  expect([125, -1, 123 * 3600 + 245].map(countdownLabel)).toEqual(['00:02:05', '00:00:00', '123:04:05']);
});
