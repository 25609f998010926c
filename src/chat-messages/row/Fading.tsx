import { type ReactNode } from 'react';
import { type ViewStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

interface FadingProps {
  /** Something is on its way. */
  isFaint: boolean;
  /** Comes up gently when it is first drawn. */
  appears?: boolean;
  style?: ViewStyle;
  children: ReactNode;
}

/** Goes pale while something is on its way, and comes back slowly. */
export const Fading = ({ isFaint, appears = false, style, children }: FadingProps) => (
  <Animated.View
    style={[appears ? motion.appearing : motion.still, style, isFaint ? motion.faint : motion.full]}
  >
    {children}
  </Animated.View>
);

const softly = { transitionProperty: 'opacity', transitionDuration: '300ms' } as const;

const motion = css.create({
  still: softly,
  appearing: {
    ...softly,
    animationName: css.keyframes({ from: { opacity: 0 } }),
    animationDuration: '300ms',
  },
  faint: { opacity: 0.6 },
  full: { opacity: 1 },
});
