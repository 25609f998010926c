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

/** A view that passes through its frame again and again. Only a finished drawing is shifted, which costs no work. */
export function Sweep({ leftwards, style }: SweepProps) {
  return <Animated.View style={[style, leftwards ? sweeps.leftwards : sweeps.rightwards]} />;
}
