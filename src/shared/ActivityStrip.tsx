import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { useColors } from '@/foundation/theme';
import { VariantView } from '@/ui-kit/view/VariantView';

interface ActivityStripProps {
  /** The length of the whole strip, in points of the device. */
  length: number;
  /** The part that the moving bar takes, and what is left of it halfway. */
  part: number;
  shrinksTo: number;
  /** Milliseconds from one end to the other. */
  duration: number;
  style?: StyleProp<ViewStyle>;
}

/** Shows that something goes on, not how much of it is over. */
export function ActivityStrip({ length, part, shrinksTo, duration, style }: ActivityStripProps) {
  const { GreenBase } = useColors();
  const rtl = useRtl();
  const still = useReducedMotion();
  const way = (rtl ? part - 1 : 1 - part) * length;
  const timing = {
    animationDelay: 700,
    animationDuration: duration,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  } as const;
  const moving = {
    animationName: { from: { transform: [{ translateX: 0 }] }, to: { transform: [{ translateX: way }] } },
    ...timing,
  };
  const shrinking = {
    animationName: {
      '0%': { transform: [{ scaleX: 1 }] },
      '50%': { transform: [{ scaleX: shrinksTo }] },
      '100%': { transform: [{ scaleX: 1 }] },
    },
    ...timing,
  };
  return (
    <VariantView variant="Green02" style={[styles.track, rtl && styles.fromRight, style]}>
      <Animated.View style={!still && moving}>
        <Animated.View
          style={[styles.bar, { width: part * length, backgroundColor: GreenBase }, !still && shrinking]}
        />
      </Animated.View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, overflow: 'hidden' },
  fromRight: { alignItems: 'flex-end' },
  bar: { height: 4, borderRadius: 2 },
});
