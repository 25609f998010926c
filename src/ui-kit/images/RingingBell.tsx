import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

const swing = (angle: number, duration: number) =>
  withTiming(angle, { duration, easing: Easing.inOut(Easing.sin) });

/** A bell that rings once and comes to rest. */
export function RingingBell({ size }: { size: number }) {
  const isStill = useReducedMotion();
  const angle = useSharedValue(0);
  const wave = useSharedValue(isStill ? 1 : 0);

  useEffect(() => {
    if (isStill) return;
    const swings = [14, -12, 10, -8, 5, -3, 0].map((to) => swing(to, 220));
    angle.set(withDelay(400, withSequence(...swings)));
    wave.set(withDelay(400, withTiming(1, { duration: 1400, easing: Easing.out(Easing.cubic) })));
  }, [angle, isStill, wave]);

  const bell = useAnimatedStyle(() => ({
    transformOrigin: '50% 22%',
    transform: [{ rotate: `${angle.get()}deg` }],
  }));
  const halo = useAnimatedStyle(() => ({
    opacity: interpolate(wave.get(), [0, 0.3, 1], [0, 1, 0.7]),
    transform: [{ scale: interpolate(wave.get(), [0, 1], [0.7, 1]) }],
  }));
  const layer = { position: 'absolute', width: size, height: size } as const;

  return (
    <View
      accessible={false}
      importantForAccessibility="no-hide-descendants"
      style={{ width: size, height: size, alignSelf: 'center' }}
    >
      <Animated.View style={[layer, halo]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={100} r={78} fill="#F3F5FF" />
          <Circle cx={100} cy={100} r={58} fill="#E9EDFE" />
        </Svg>
      </Animated.View>
      <Animated.View style={[layer, bell]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={57} r={6} fill="#3450C4" />
          <Path
            d="M100 60c-20 0-33 15-33 36v17c0 5-2 9-5 13l-3 4c-3 4 0 9 5 9h72c5 0 8-5 5-9l-3-4c-3-4-5-8-5-13V96c0-21-13-36-33-36Z"
            fill="#486DF6"
          />
          <Path
            d="M78 97c0-13 7-23 18-26"
            stroke="#91A7FA"
            strokeWidth={5}
            strokeLinecap="round"
            fill="none"
          />
          <Path d="M87 143a13 13 0 0 0 26 0Z" fill="#3450C4" />
          <Circle cx={131} cy={72} r={13} fill="#FFFFFF" />
          <Circle cx={131} cy={72} r={9} fill="#DB1818" />
        </Svg>
      </Animated.View>
    </View>
  );
}
