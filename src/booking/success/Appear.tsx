import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { type ViewProps } from 'react-native';

interface AppearProps extends ViewProps {
  /** Milliseconds, as `duration`. */
  delay: number;
  duration: number;
  /** Comes up from below by so many points. */
  from?: number;
}

/** A part that comes in its turn. */
export function Appear({ delay, duration, from = 0, style, ...rest }: AppearProps) {
  const still = useReducedMotion();
  const appearing = {
    animationName: css.keyframes({
      from: { opacity: 0, transform: [{ translateY: from }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDelay: delay,
    animationDuration: duration,
    animationFillMode: 'backwards',
  } as const;
  return <Animated.View {...rest} style={[style, !still && appearing]} />;
}
