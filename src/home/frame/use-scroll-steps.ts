import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** In points. */
const STEP = 100;

/** Calls, if anybody wants to know, whenever the page has been scrolled a little further. */
export const useScrollSteps = (translateY: SharedValue<number>, onStep?: () => void) =>
  useAnimatedReaction(
    () => Math.round(translateY.get() / STEP),
    (step, before) => {
      if (onStep && before !== null && step !== before) scheduleOnRN(onStep);
    },
  );
