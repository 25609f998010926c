import {
  type SharedValue,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
} from 'react-native-reanimated';

/** Scrolling may pause for so long, in milliseconds, before it is over. */
const PAUSE = 300;

/** Which way the page is being scrolled, from -1 to 1, downwards above 0. It swings back when the page rests. */
export function useScrollDirection(translateY: SharedValue<number>) {
  const velocity = useSharedValue(0);
  const still = useReducedMotion();
  useAnimatedReaction(
    () => translateY.get(),
    (now, before) => {
      if (still || before === null || now === before) return;
      velocity.set(withSequence(withSpring(Math.sign(now - before)), withDelay(PAUSE, withSpring(0))));
    },
  );
  return velocity;
}
