import { chooseGoal, OTHER_GOAL } from './PatientGoals';

test.each([
  ['in the order of the taps', ['c', 'a'], ['c', 'a']],
  ['a second tap takes a goal out', ['a', 'b', 'a'], ['b']],
  ['a fourth goal is refused', ['a', 'b', 'c', 'd'], undefined],
  ['the other goal stands alone', ['a', 'b', 'c', OTHER_GOAL], [OTHER_GOAL]],
  ['a goal takes its place', [OTHER_GOAL, 'a'], ['a']],
])('%s', (_rule, taps, chosen) => {
  expect(taps.reduce<string[] | undefined>((before, tapped) => chooseGoal(before!, tapped), [])).toEqual(
    chosen,
  );
});
