import Animated, { css } from 'react-native-reanimated';
import { type FadeInProps } from './types';

const animationName = css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });

/** A view that appears gently when it is first drawn. */
export function FadeIn({ duration, delay = 0, style, ...rest }: FadeInProps) {
  const appearing = { animationName, animationDuration: duration, animationDelay: delay };
  return <Animated.View {...rest} style={[style, appearing, { animationFillMode: 'backwards' }]} />;
}
