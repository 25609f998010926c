import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedProps,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { height } from '@/foundation/sizing';

const DrawnPath = Animated.createAnimatedComponent(Path);
const TICK = 56;

interface SuccessLottieProps {
  /** Height in points. */
  size?: number;
}

/** A tick that draws itself once, after a success. */
export function SuccessLottie({ size = height(228) }: SuccessLottieProps) {
  const still = useReducedMotion();
  const disc = useSharedValue(still ? 1 : 0);
  const tick = useSharedValue(still ? 1 : 0);
  const halo = useSharedValue(still ? 1 : 0);
  useEffect(() => {
    if (still) return;
    disc.set(withSpring(1, { damping: 13, stiffness: 170, mass: 0.8 }));
    tick.set(withDelay(220, withTiming(1, { duration: 380, easing: Easing.out(Easing.cubic) })));
    halo.set(withDelay(160, withTiming(1, { duration: 900, easing: Easing.out(Easing.cubic) })));
  }, [still, disc, tick, halo]);

  const discStyle = useAnimatedStyle(() => ({ transform: [{ scale: disc.get() }] }));
  const haloStyle = useAnimatedStyle(() => ({
    opacity: interpolate(halo.get(), [0, 0.15, 1], [0, 1, 1]),
    transform: [{ scale: interpolate(halo.get(), [0, 1], [0.6, 1]) }],
  }));
  const tickProps = useAnimatedProps(() => ({ strokeDashoffset: TICK * (1 - tick.get()) }));
  const layer = { position: 'absolute', width: size, height: size } as const;

  return (
    <View aria-hidden style={{ height: size, aspectRatio: 1, alignSelf: 'center' }}>
      <Animated.View style={[layer, haloStyle]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={100} r={78} fill="#E2F7ED" />
          <Circle cx={26} cy={52} r={5} fill="#ADE6F5" />
          <Circle cx={172} cy={38} r={7} fill="#FFEEC3" />
          <Circle cx={184} cy={136} r={4} fill="#91A7FA" />
          <Circle cx={38} cy={164} r={6} fill="#C4D0FC" />
        </Svg>
      </Animated.View>
      <Animated.View style={[layer, discStyle]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={100} r={50} fill="#13C16D" />
          <DrawnPath
            animatedProps={tickProps}
            d="M78 101l16 16 30-32"
            fill="none"
            stroke="#fff"
            strokeWidth={9}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeDasharray={`${TICK * 2}`}
          />
        </Svg>
      </Animated.View>
    </View>
  );
}
