import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';

interface AnimatedColorViewProps {
  state: boolean;
  /** The colour for false, then the colour for true. */
  colorRange: readonly [string, string];
  /** Milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A view whose background fades between two colours. */
export function AnimatedColorView({
  state,
  colorRange,
  duration = 300,
  style,
  children,
}: AnimatedColorViewProps) {
  const [off, on] = colorRange;
  const progress = useDerivedValue(() => withTiming(state ? 1 : 0, { duration }), [state, duration]);
  const background = useAnimatedStyle(
    () => ({ backgroundColor: interpolateColor(progress.value, [0, 1], [off, on]) }),
    [off, on],
  );
  return <Animated.View style={[style, background]}>{children}</Animated.View>;
}
