import {
  Extrapolation,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { heightForReAnimated, screenHeight, widthForReAnimated } from '@/foundation/sizing';

/**
 * Places a line of the intro, which rises from below the screen (0) over two resting places to its heading (4).
 * The bar of an ongoing call pushes the layout down; the line makes up for it.
 *
 * Both functions here keep the `use` of their names: the compiler leaves out repeated calls of any other function.
 */
export function useReanimatedHelperFunk(step: SharedValue<number>, ongoingCallHeaderHeight: number) {
  const restyle = useAnimatedStyle(() => {
    const places = [
      screenHeight,
      heightForReAnimated(580),
      heightForReAnimated(400),
      heightForReAnimated(160),
      heightForReAnimated(20),
    ];
    const place = interpolate(step.get(), [0, 1, 2, 3, 4], places, Extrapolation.CLAMP);
    return {
      height: heightForReAnimated(52),
      transform: [{ translateY: place - ongoingCallHeaderHeight }],
    };
  }, [ongoingCallHeaderHeight]);
  return { restyle };
}

/** Colours a line of the intro: faint at 0, blue while it is being read (1), black once it is settled (2). */
export function useReanimatedColorHelperFunk(value: SharedValue<number>) {
  const restyle = useAnimatedStyle(() => {
    const at = value.get();
    return {
      height: widthForReAnimated(60),
      color: interpolateColor(at, [0, 1, 2, 3, 4], ['#486DF6', '#486DF6', 'black', 'black', 'black']),
      opacity: interpolate(at, [0, 0.4, 1], [0.15, 0.8, 1], Extrapolation.CLAMP),
    };
  });
  return { restyle };
}
