import { interpolate, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

/** A short tilt that draws the eye to a hint. */
export function useShake() {
  const end = useSharedValue(0);
  const style = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(end.get(), [0, 0.5, 1], [0, 4, 0], 'clamp')}deg` }],
  }));
  const shake = () => end.set(withSpring(end.get() < 0.5 ? 1 : 0, { stiffness: 1000 }));
  return { shake, style };
}
