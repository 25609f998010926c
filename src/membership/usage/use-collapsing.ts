import {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { height } from '@/foundation/sizing';

export interface Collapsing {
  /** How far the list is scrolled. Without it the card stays open. */
  scrollY?: SharedValue<number>;
  /** Between these two the card becomes small. */
  inputRange?: readonly [from: number, to: number];
}

const OPEN = height(64) + height(8);
const SMALL = height(32) + height(2);

/** Points after which the parts that can't shrink change over from the large card to the strip. */
const TURN = 50;

/**
 * How the parts of the usage card become a thin strip while a list scrolls below it. Scrolling draws nothing
 * again.
 */
export function useHalvioPlusSubscriptionAnimatedValues({ scrollY, inputRange = [0, 100] }: Collapsing) {
  const standing = useSharedValue(inputRange[0]);
  const scroll = scrollY ?? standing;
  const [from, to] = inputRange;
  const heightStyle = useAnimatedStyle(
    () => ({ height: interpolate(scroll.get(), [from, to], [OPEN, SMALL], Extrapolation.CLAMP) }),
    [scroll, from, to],
  );
  const circleStyle = useAnimatedStyle(
    () => ({
      transform: [{ scale: interpolate(scroll.get(), [from, to], [1, 0.5], Extrapolation.CLAMP) }],
    }),
    [scroll, from, to],
  );
  const spacerStyle = useAnimatedStyle(
    () => ({ width: interpolate(scroll.get(), [from, to], [12, 0], Extrapolation.CLAMP) }),
    [scroll, from, to],
  );
  const text1Style = useAnimatedStyle(
    () => ({ display: scroll.get() > from + TURN ? 'none' : 'flex' }),
    [scroll, from],
  );
  const text2Style = useAnimatedStyle(
    () => ({ display: scroll.get() > from + TURN ? 'flex' : 'none' }),
    [scroll, from],
  );
  const text3Style = useAnimatedStyle(() => {
    const rest = interpolate(scroll.get(), [from, to], [1, 0], Extrapolation.CLAMP);
    return { maxHeight: 25 * rest, opacity: rest, paddingTop: 4 * rest };
  }, [scroll, from, to]);
  const text4Style = useAnimatedStyle(() => {
    const rest = interpolate(scroll.get(), [from, to], [1, 0], Extrapolation.CLAMP);
    return { maxHeight: 25 * rest, opacity: rest, paddingTop: 8 * rest };
  }, [scroll, from, to]);
  const text5Style = useAnimatedStyle(() => {
    const way = interpolate(scroll.get(), [from, to], [0, 1], Extrapolation.CLAMP);
    return { maxWidth: 150 * way, opacity: way };
  }, [scroll, from, to]);
  return {
    heightStyle,
    circleStyle,
    spacerStyle,
    text1Style,
    text2Style,
    text3Style,
    text4Style,
    text5Style,
  };
}
