import { getDurationLabel } from './duration-label';

test.each([
  [undefined, '00:00'],
  [-5, '00:00'],
  [125.4, '02:05'],
  [59.6, '01:00'],
  [3725, '01:02:05'],
])('%s seconds read %s', (seconds, label) => {
  expect(getDurationLabel(seconds)).toBe(label);
});
