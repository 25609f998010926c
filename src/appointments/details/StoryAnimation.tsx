import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
} from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

/** The library's types lack the children of `Defs`. */
const Definitions = Defs as ComponentType<{ children?: ReactNode }>;
const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Dashes and gaps along half of the ring, which is 157 long: in one piece … */
export const zero = [...Array.from({ length: 16 }, () => 0), 200, 0, 200];
/** … and its end in six dashes that grow. */
export const half = [0, 77, 1, 8, 2, 9, 3, 10, 4, 11, 5, 12, 6, 13, 7, 14, 200, 0, 200];

/** Milliseconds. */
const TURN = 2000;
const easing = Easing.inOut(Easing.quad);

export interface StoryRingHandle {
  /** Turns the ring once, and then calls `afterwards`, unless the ring has gone by then. */
  animate: (afterwards?: () => void) => void;
}

interface StoryAnimationProps {
  ref?: Ref<StoryRingHandle>;
  /** In points of this device. */
  size?: number;
  seen?: boolean;
}

/** The ring around a picture behind which there are stories. It turns once when it appears. */
export function StoryAnimation({ ref, size = width(72), seen = false }: StoryAnimationProps) {
  const { Gray01 } = useColors();
  const { screenHeight } = useIsBigScreen();
  // All screens share the ids of a browser's page, and another one may hold a ring too.
  const gradient = `ring${useId().replace(/\W/g, '')}`;
  const rotation = useSharedValue(90);
  const dashes = useSharedValue(0);

  const animate = (afterwards?: () => void) => {
    const arrive = () => afterwards?.();
    rotation.set(90);
    rotation.set(
      withTiming(450, { duration: TURN, easing }, (isDone) => {
        'worklet';
        if (isDone) scheduleOnRN(arrive);
      }),
    );
    const part = { duration: 1250, easing };
    dashes.set(withSequence(withTiming(1, part), withTiming(0, part)));
  };
  useImperativeHandle(ref, () => ({ animate }));

  const appear = useEffectEvent(() => animate());
  useEffect(() => {
    appear();
    return () => {
      cancelAnimation(rotation);
      cancelAnimation(dashes);
    };
  }, [rotation, dashes]);

  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.get()}deg` }] }));
  const broken = useAnimatedProps(() => {
    const share = dashes.get();
    return { strokeDasharray: zero.map((from, at) => from + (half[at]! - from) * share).join(' ') };
  });
  const line = {
    fill: 'none',
    stroke: seen ? Gray01 : `url(#${gradient})`,
    strokeWidth: width(screenHeight >= 1024 ? 3.5 : 4),
    strokeLinecap: 'round',
  } as const;
  return (
    <Animated.View aria-hidden style={[styles.ring, { width: size, height: size }, turning]}>
      <Svg width={size} height={size} viewBox="0 0 104 104">
        <Definitions>
          <LinearGradient id={gradient} x1="102" x2="2" y1="0" y2="0" gradientUnits="userSpaceOnUse">
            <Stop offset="0" stopColor="#66D1EE" />
            <Stop offset="1" stopColor="#FF2CF7" />
          </LinearGradient>
        </Definitions>
        <AnimatedPath {...line} d="M2 52A50 50 0 0 0 102 52" animatedProps={broken} />
        <Path {...line} d="M2 52A50 50 0 0 1 102 52" />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ ring: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
