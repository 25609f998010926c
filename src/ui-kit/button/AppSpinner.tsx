import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors, type ColorName } from '@/foundation/theme';
import { readAs } from '@/ui-kit/view/read-aloud';

interface AppSpinnerProps extends ViewProps {
  variant?: ColorName;
  /** Design points. */
  size?: number;
  /** Replaces the colour of `variant`. */
  color?: string;
}

const defaultSize = 37;

/** A circle that grows and fades, again and again. */
export function AppSpinner({ variant = 'BlueBase', size, color, style, ...rest }: AppSpinnerProps) {
  const colors = useColors();
  const still = useReducedMotion();
  const side = size === undefined ? defaultSize : height(size);
  const circle = {
    width: side,
    height: side,
    borderRadius: side / 2,
    backgroundColor: color ?? colors[variant] ?? colors.BlueBase,
  };
  return (
    <View>
      <View {...readAs(strings.loadingNow)} role="progressbar" style={[styles.centred, style]} {...rest}>
        <Animated.View style={[circle, still ? animations.fade : animations.pulse]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });

const animations = css.create({
  pulse: {
    animationName: css.keyframes({
      from: { opacity: 1, transform: [{ scale: 0 }] },
      to: { opacity: 0, transform: [{ scale: 1 }] },
    }),
    animationDuration: '1s',
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  },
  fade: {
    animationName: css.keyframes({ from: { opacity: 0.8 }, to: { opacity: 0.2 } }),
    animationDuration: '1s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  },
});
