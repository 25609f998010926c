import { navigationRef } from '@/foundation/navigation';
import { windowsSoFar } from '@/foundation/navigation/open-windows';

/** Milliseconds between the touches of a double tap. A later one is meant for what has come since. */
const DOUBLE_TAP = 300;

let rowsGone = 0;

/** For a button that takes its own row out of a list: the next row's button lies below the finger at once. */
export const noteRowGone = () => void (rowsGone += 1);

function look() {
  const stack = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return {
    screen: stack?.routes[stack.index]?.key,
    /** More with all that comes over the screen, less with all that goes. */
    level: (stack?.index ?? 0) + windowsSoFar() - rowsGone,
  };
}

let last: ReturnType<typeof look> & { at: number } = { screen: undefined, level: 0, at: -Infinity };
let isHasty = false;

/**
 * Told of each tap, this says whether it is the second one of a hasty patient, which was meant for what lay there before.
 * `at` is the device's own time of the touch, since a busy one tells the app of it late.
 */
export function isSecondTap(at: number, isOnSameSpot = true): boolean {
  const now = look();
  const isNew = now.screen !== last.screen || now.level !== last.level;
  isHasty = isNew && isOnSameSpot && at - last.at < DOUBLE_TAP;
  if (!isHasty) last = { ...now, at };
  // Who hammers on a slow phone hasn't seen the new screen yet. Who only goes back is let through again soon.
  else if (now.level >= last.level) last.at = at;
  return isHasty;
}

/** For buttons of the gesture system, which React Native's touches can't keep from being pressed. */
export const wasSecondTap = () => isHasty;
