import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

type Props = { size: number; hole?: number; reverse?: boolean; maxScale?: number; fadeFrom?: number };

/** Draws the eye for as long as it is mounted; the animation thread does all of it. */
export function PulsingHalo({ size, hole, reverse = true, maxScale = 1, fadeFrom = 0.85 }: Props) {
  const colors = useColors();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withRepeat(
      withTiming(1, { duration: 1100, easing: Easing.inOut(Easing.quad) }),
      -1,
      reverse,
    );
    return () => {
      cancelAnimation(progress);
      progress.value = 0;
    };
  }, [progress, reverse]);
  const pulse = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, fadeFrom, 1], [0.12, 0.12, 0]),
    transform: [{ scale: interpolate(progress.value, [0, 1], [0.5, maxScale]) }],
  }));
  const disc = (side: number, backgroundColor: string) => ({
    width: height(side),
    height: height(side),
    borderRadius: height(side) / 2,
    backgroundColor,
  });
  return (
    <Animated.View
      style={[
        disc(size, colors.RedBase),
        { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
        pulse,
      ]}
    >
      {hole ? <Animated.View style={disc(hole, colors.WhiteBase)} /> : null}
    </Animated.View>
  );
}
