import { StyleSheet } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Shows that something goes on, not how much of it is over. */
export function ActivityStrip() {
  const { GreenBase } = useColors();
  const rtl = useRtl();
  const still = useReducedMotion();
  const whole = useLiveWindow().width - width(40);
  const way = (rtl ? -0.6 : 0.6) * whole;
  const moving = {
    animationName: { from: { transform: [{ translateX: 0 }] }, to: { transform: [{ translateX: way }] } },
    ...timing,
  };
  return (
    <VariantView variant="Green02" style={[styles.track, rtl && styles.fromRight]}>
      <Animated.View style={!still && moving}>
        <Animated.View
          style={[
            styles.segment,
            { width: 0.4 * whole, backgroundColor: GreenBase },
            !still && motion.shrinking,
          ]}
        />
      </Animated.View>
    </VariantView>
  );
}

const timing = {
  animationDelay: 700,
  animationDuration: 1100,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const motion = css.create({
  shrinking: {
    animationName: css.keyframes({
      '0%': { transform: [{ scaleX: 1 }] },
      '50%': { transform: [{ scaleX: 0.8 }] },
      '100%': { transform: [{ scaleX: 1 }] },
    }),
    ...timing,
  },
});

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, marginHorizontal: 4, marginBottom: 4, overflow: 'hidden' },
  fromRight: { alignItems: 'flex-end' },
  segment: { height: 4, borderRadius: 2 },
});
