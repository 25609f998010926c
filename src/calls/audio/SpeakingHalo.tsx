import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  withTiming,
} from 'react-native-reanimated';
import { FOLLOWS_IN, FULL_LEVEL } from './levels';

interface SpeakingHaloProps {
  level: SharedValue<number>;
  /** How many times as large as the picture it gets. */
  largest: number;
  /** Its colour and shape. */
  style: StyleProp<ViewStyle>;
}

/** Lies behind a picture and grows while that person speaks. */
export function SpeakingHalo({ level, largest, style }: SpeakingHaloProps) {
  const still = useReducedMotion();
  const growing = useAnimatedStyle(() => {
    const scale = interpolate(level.get(), [0, FULL_LEVEL], [1, largest], Extrapolation.CLAMP);
    return { transform: [{ scale: still ? 1 : withTiming(scale, FOLLOWS_IN) }] };
  });
  return <Animated.View style={[StyleSheet.absoluteFill, style, growing]} />;
}
