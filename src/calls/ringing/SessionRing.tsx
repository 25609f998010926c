import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

const Arc = Animated.createAnimatedComponent(Circle);

const DOT = width(8);
const FILLS_AFTER = 1000;
const FILLS_IN = 1000;

interface SessionRingProps {
  /** Of the picture within. */
  side: number;
  /** Minutes. */
  duration?: number;
  children: ReactNode;
}

/** A ring around a picture, filled as far as the session fills an hour. */
export function SessionRing({ side, duration = 0, children }: SessionRingProps) {
  const colors = useColors();
  const whole = side + width(30);
  const radius = (whole - DOT) / 2;
  const length = 2 * Math.PI * radius;
  const share = useSharedValue(0);
  useEffect(() => {
    share.set(withDelay(FILLS_AFTER, withTiming(Math.min(1, duration / 60), { duration: FILLS_IN })));
  }, [duration, share]);

  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - share.get()) }));
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${share.get() * 360}deg` }] }));
  const ring = { cx: whole / 2, cy: whole / 2, r: radius, fill: 'none', strokeWidth: 1 };
  return (
    <View style={[styles.ring, { width: whole, height: whole }]}>
      <Svg width={whole} height={whole} style={[StyleSheet.absoluteFill, styles.fromTop]}>
        <Circle {...ring} stroke={colors.lightGreyBorder} />
        <Arc
          {...ring}
          stroke={colors.darkBackgroundColor}
          strokeDasharray={`${length} ${length}`}
          animatedProps={arc}
        />
      </Svg>
      {children}
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, turned]}>
        <View style={[styles.dot, { backgroundColor: colors.BlueBase }]} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  fromTop: { transform: [{ rotate: '-90deg' }] },
  dot: { width: DOT, height: DOT, borderRadius: corner.round, alignSelf: 'center' },
});
