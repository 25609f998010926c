import { Easing, type WithSpringConfig, type WithTimingConfig } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';

/** The panel is higher than its visible part by this much. If a spring goes too far, no gap shows. */
export const BOTTOM_VALUE = Math.round(height(30));

/** How far a finger has to move before it drags. */
export const DRAG_START = 10;

export const slidingIn: WithTimingConfig = { duration: 450 };
export const slidingOut: WithTimingConfig = { duration: 300 };
/** About as fast as the keyboard comes and goes. */
export const resizing: WithTimingConfig = { duration: 250 };

/** Continues at the speed of the finger, so that the panel doesn't stop when it is let go. */
export function thrown(distance: number, velocity: number): WithTimingConfig {
  'worklet';
  const time = velocity > 0 ? (2000 * distance) / velocity : Infinity;
  return { duration: Math.min(Math.max(time, 120), 300), easing: Easing.out(Easing.quad) };
}

export function settling(velocity: number): WithSpringConfig {
  'worklet';
  return { damping: 15, mass: 1, stiffness: 100, velocity };
}
