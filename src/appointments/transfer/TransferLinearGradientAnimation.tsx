import { type ComponentType, type ReactNode, useEffect, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Defs, G, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg';
import { width } from '@/foundation/sizing';
import { type ColorName, useColors } from '@/foundation/theme';

/** Its types leave out that it has contents. */
const Definitions = Defs as ComponentType<{ children?: ReactNode }>;
const AnimatedRect = Animated.createAnimatedComponent(Rect);
const AnimatedPath = Animated.createAnimatedComponent(Path);

const ARC = 'm51 40 5.661-2.91c33.963-17.454 70.715-17.454 104.678 0L167 40';
const easing = Easing.inOut(Easing.quad);
const start = { x1: 46.124, y1: 40, x2: 168.654, y2: 44.892 };
const reversed = { x1: 168.654, y1: 44.892, x2: 46.124, y2: 40 };

/** The way from one consultant to the other. It draws itself; once the session has arrived its colour turns round. */
export function TransferLinearGradientAnimation({ gradientColor }: { gradientColor: ColorName }) {
  const ink = useColors()[gradientColor];
  const isGreen = gradientColor === 'GreenBase';
  const still = useReducedMotion();
  const name = useId().replace(/\W/g, '');
  const rectProgress = useSharedValue(still ? 1 : 0);
  const stopOffsetProgress = useSharedValue(still && isGreen ? 1 : 0);
  useEffect(() => {
    rectProgress.set(withTiming(1, { duration: 1500, easing }));
  }, [rectProgress]);
  useEffect(() => {
    if (isGreen) stopOffsetProgress.set(withDelay(250, withTiming(1, { duration: 200, easing })));
  }, [isGreen, stopOffsetProgress]);

  const uncovering = useAnimatedProps(() => ({ x: rectProgress.get() * 218 }));
  const leaving = useAnimatedProps(() => ({ strokeOpacity: 1 - stopOffsetProgress.get() }));
  const coming = useAnimatedProps(() => ({ strokeOpacity: stopOffsetProgress.get() }));
  const line = { d: ARC, fill: 'none', strokeWidth: 2.5, strokeDasharray: '3 3' };
  return (
    <View style={styles.place}>
      <Svg width={width(159 * 1.2)} height={width(60 * 1.2)} viewBox="0 0 159 60">
        <Definitions>
          {[start, reversed].map((ends, at) => (
            <LinearGradient key={at} id={`${name}${at}`} {...ends} gradientUnits="userSpaceOnUse">
              <Stop offset="0" stopColor={ink} />
              <Stop offset="1" stopColor="#E9E8E4" stopOpacity={0.08} />
            </LinearGradient>
          ))}
        </Definitions>
        <G x={-25}>
          <AnimatedPath {...line} stroke={`url(#${name}0)`} animatedProps={leaving} />
          <AnimatedPath {...line} stroke={`url(#${name}1)`} animatedProps={coming} />
          <AnimatedRect width={218} height={64} fill="white" animatedProps={uncovering} />
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
