import { fitFrame } from './frame';

const picture = { width: 100, height: 50 };

test.each([
  ['inside', { x: 10, y: 5, width: 40, height: 20 }, { x: 10, y: 5, width: 40, height: 20 }],
  ['between two points', { x: 0.4, y: 0, width: 99.8, height: 50.4 }, { x: 0, y: 0, width: 100, height: 50 }],
  ['over every edge', { x: -5, y: -5, width: 300, height: 300 }, { x: 0, y: 0, width: 100, height: 50 }],
  ['beside the picture', { x: 200, y: 60, width: 9, height: 9 }, { x: 99, y: 49, width: 1, height: 1 }],
])('a frame %s', (_, frame, cut) => expect(fitFrame(frame, picture)).toEqual(cut));
