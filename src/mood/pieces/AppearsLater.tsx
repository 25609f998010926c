import { type ReactNode, useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

interface AppearsLaterProps {
  /** Milliseconds after it was first drawn. */
  delay: number;
  duration: number;
  children: ReactNode;
}

/** Comes into sight after a while, at once for patients who asked for stillness. It can always be pressed. */
export function AppearsLater({ delay, duration, children }: AppearsLaterProps) {
  const isStill = useReducedMotion();
  const opacity = useSharedValue(isStill ? 1 : 0);
  const appearing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    if (!isStill) opacity.set(withDelay(delay, withTiming(1, { duration })));
  }, [delay, duration, isStill, opacity]);
  return <Animated.View style={appearing}>{children}</Animated.View>;
}
