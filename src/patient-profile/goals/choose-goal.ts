/** Stands for a goal that the list doesn't have. */
export const OTHER_GOAL = '-1';

const MOST = 3;

/** The chosen goals after a tap on one of them all, in the order of the taps; nothing when it would be one too many. */
export function chooseGoal(chosen: string[], tapped: string): string[] | undefined {
  if (chosen.includes(tapped)) return chosen.filter((id) => id !== tapped);
  if (tapped === OTHER_GOAL) return [OTHER_GOAL];
  if (chosen.length === MOST) return undefined;
  return [...chosen.filter((id) => id !== OTHER_GOAL), tapped];
}
