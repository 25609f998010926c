import { nextCollapse, restingCollapse } from './collapse';

const HEIGHT = 112;

/** Follows the offsets of a list from its top. Gives how far the header is out of sight at the end. */
const after = (...offsets: number[]) =>
  [0, ...offsets].reduce(
    (collapsed, to, at, all) => nextCollapse(collapsed, all[at - 1] ?? 0, to, HEIGHT),
    0,
  );

test.each<[string, number[], number]>([
  ['leaves with the rows', [30, 50], 50],
  ['leaves no further than out of sight', [50, 400, 900], HEIGHT],
  ['comes back as soon as somebody scrolls up', [900, 860], HEIGHT - 40],
  ['is whole again after its own height', [900, 700], 0],
  ['stays where it is while the list is pulled down', [-40], -40],
  ['starts again after a pull', [-40, 0, 20], 20],
])('a list header %s', (_what, offsets, collapsed) => expect(after(...offsets)).toBe(collapsed));

test.each<[string, [number, number, boolean], number | undefined]>([
  ['below the header’s own place, it stays half out', [50, 50, false], undefined],
  ['on the way down it hides', [60, 400, false], HEIGHT],
  ['on the way up it shows', [60, 400, true], 0],
  ['whole or hidden, it rests', [HEIGHT, 400, true], undefined],
])('when the scrolling ends %s', (_what, [collapsed, offset, isReturning], rest) =>
  expect(restingCollapse(collapsed, offset, HEIGHT, isReturning)).toBe(rest),
);
