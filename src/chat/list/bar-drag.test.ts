import { atRest, follow, restOf } from './bar-drag';

const sizes = { rowHeight: 80, edge: 200 };
const visible = 700;
const content = 3000;

/** Drags the list over these offsets. Gives how far the bar is pushed up at the end of the finger's way, and at rest. */
function drag(offsets: number[], prevValue: number) {
  let state = { drag: { ...atRest, prevY: offsets[0]!, prevValue }, position: prevValue };
  for (const y of offsets.slice(1)) state = follow(state.drag, { y, visible, content }, sizes);
  return [state.position, restOf(state.drag, state.position, sizes.rowHeight)];
}

test.each([
  ['a short way up hides it', [0, 10, 30], 0, [30, 80]],
  ['a short way down brings it back', [500, 480], 80, [60, 0]],
  ['it moves no further than its height', [0, 500], 0, [80, 80]],
  ['a touch leaves it where it is', [500, 500], 0, [0, 0]],
  ['it is gone once the notices are in sight', [2080, 2110], 0, [30, 80]],
  ['it stays away on the way back, as long as they are', [2290, 2150], 80, [80, 80]],
])('the bar above the messages: %s', (_, offsets, from, expected) => {
  expect(drag(offsets, from)).toEqual(expected);
});
