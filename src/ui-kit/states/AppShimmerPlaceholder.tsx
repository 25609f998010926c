import { type ReactNode } from 'react';
import { StyleSheet, View, type DimensionValue, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { isPhoneApp } from '@/platform/device';

export interface AppShimmerPlaceholderProps extends ViewProps {
  width?: DimensionValue;
  height?: DimensionValue;
  /** The content came: it takes the place of the shimmer. */
  visible?: boolean;
  shimmerColors?: readonly string[];
  children?: ReactNode;
}

const grays = ['#E1E9EE', '#F2F8FC', '#E1E9EE'];

function gradient(colors: readonly string[]): ViewStyle {
  const image = `linear-gradient(90deg, ${colors.join(', ')})`;
  return isPhoneApp ? { experimental_backgroundImage: image } : ({ backgroundImage: image } as ViewStyle);
}

/** Stands for a text or a picture that is still loading. */
export function AppShimmerPlaceholder(props: AppShimmerPlaceholderProps) {
  const { width, height = 15, visible = false, shimmerColors = grays, style, children, ...rest } = props;
  const rtl = useRtl();
  const still = useReducedMotion();
  if (visible) return children;
  return (
    <View
      aria-hidden
      {...rest}
      style={[styles.block, { width, height, backgroundColor: shimmerColors[0] }, style]}
    >
      {still ? null : (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            gradient(shimmerColors),
            rtl ? sweeps.leftwards : sweeps.rightwards,
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { overflow: 'hidden' } });

// Only a shift of a finished drawing, which costs the processor nothing, however many placeholders there are.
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
