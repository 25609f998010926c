import Animated, { css } from 'react-native-reanimated';
import { type SweepProps } from './sweep-props';

const sweep = (from: `${number}%`, to: `${number}%`) => ({
  animationName: css.keyframes({
    from: { transform: [{ translateX: from }] },
    '70%': { transform: [{ translateX: to }] },
    to: { transform: [{ translateX: to }] },
  }),
  animationDuration: '1.6s' as const,
  animationTimingFunction: 'linear' as const,
  animationIterationCount: 'infinite' as const,
});

const sweeps = css.create({ rightwards: sweep('-100%', '100%'), leftwards: sweep('100%', '-100%') });

/** A view that moves through its frame again and again. Only a finished drawing is moved, which is cheap. */
export function Sweep({ leftwards, style }: SweepProps) {
  return <Animated.View style={[style, leftwards ? sweeps.leftwards : sweeps.rightwards]} />;
}
