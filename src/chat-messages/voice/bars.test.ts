import { barHeight, barsOf } from './bars';

const levels = (count: number) => Array.from({ length: count }, (_, at) => -at);

test.each([
  ['none', 0, []],
  ['each four times', 10, [-0, -0, -0, -0, -1, -1, -1, -1, -2]],
  ['each once, some left out', 60, [-0, -1, -3, -4, -6]],
  ['the mean of each pair', 80, [-0.5, -2.5, -4.5]],
  ['pairs, every fifth left out', 100, [-0.5, -2.5, -5.5, -7.5]],
])('the bars of a recording: %s', (_, count, expected) => {
  const bars = barsOf(levels(count));
  expect(bars).toHaveLength(count && 40);
  expect(bars.slice(0, expected.length).map((bar) => bar + 0)).toEqual(expected.map((bar) => bar + 0));
});

test.each([
  [-160, 0.1],
  [-50, 0.1],
  [-25, 0.5],
  [0, 1],
  [5, 1.1],
])('%s decibels stand %s high', (level, height) => expect(barHeight(level)).toBeCloseTo(height));
