import { useEffect } from 'react';
import {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';

type Spring = { damping: number; mass: number; stiffness: number };

/** Goes from 0 to 1 once, beginning so many milliseconds after the screen has come. */
export function useSpringAt(delay: number, { damping, mass, stiffness }: Spring) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(delay, withSpring(1, { damping, mass, stiffness })));
  }, [progress, delay, damping, mass, stiffness]);
  return progress;
}

/** Comes up from below while it appears. `light` is the progress that it appears with, where that is another one. */
export function useRise(progress: SharedValue<number>, distance: number, light = progress, most = 1) {
  return useAnimatedStyle(() => ({
    opacity: interpolate(light.get(), [0, 0.1, 0.8, 1], [0, 0, most / 2, most], 'clamp'),
    transform: [{ translateY: (1 - progress.get()) * distance }],
  }));
}
