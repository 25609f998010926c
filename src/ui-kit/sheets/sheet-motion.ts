import { Easing, type WithSpringConfig, type WithTimingConfig } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';

/** The panel is this much taller than what shows of it; a spring that overshoots uncovers it instead of a gap. */
export const BOTTOM_VALUE = Math.round(height(30));

/** How far a finger moves before it drags. */
export const DRAG_START = 10;

export const slidingIn: WithTimingConfig = { duration: 450 };
export const slidingOut: WithTimingConfig = { duration: 300 };
/** The keyboard comes and goes at about this pace. */
export const resizing: WithTimingConfig = { duration: 250 };

/** Carries on at the speed at which the finger let go, so that the panel doesn't halt under it. */
export function thrown(distance: number, velocity: number): WithTimingConfig {
  'worklet';
  const time = velocity > 0 ? (2000 * distance) / velocity : Infinity;
  return { duration: Math.min(Math.max(time, 120), 300), easing: Easing.out(Easing.quad) };
}

export function settling(velocity: number): WithSpringConfig {
  'worklet';
  return { damping: 15, mass: 1, stiffness: 100, velocity };
}
