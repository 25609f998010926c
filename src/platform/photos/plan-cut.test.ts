import { planCut } from './plan-cut';

const picture = { width: 100, height: 50 };

test.each([
  ['inside', { x: 10, y: 5, width: 40, height: 20 }, [10, 5, 40, 20]],
  ['between two points', { x: 0.4, y: 0, width: 99.8, height: 50.4 }, [0, 0, 100, 50]],
  ['over every edge', { x: -5, y: -5, width: 300, height: 300 }, [0, 0, 100, 50]],
  ['beside the picture', { x: 200, y: 60, width: 9, height: 9 }, [99, 49, 1, 1]],
])('a frame %s', (_, frame, [x, y, width, height]) =>
  expect(planCut(picture, { frame }).part).toEqual({ x, y, width, height }),
);

test.each([
  ['too wide', { width: 50, height: 90 }, { width: 50, height: 25 }],
  ['too high', { width: 90, height: 10 }, { width: 20, height: 10 }],
  ['small enough', { width: 400, height: 400 }, picture],
])('a picture that is %s', (_, largest, size) => expect(planCut(picture, { largest }).size).toEqual(size));
