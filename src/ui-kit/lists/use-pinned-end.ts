import { useEffect } from 'react';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useIsBigScreen } from '@/foundation/sizing';
import { pinnedShift, useHeldHeader } from './pinned';

/** Lets a header scroll away except for its end, which stays at the top. `above` is the rest's height. */
export function usePinnedEnd(scrollY: SharedValue<number>, above: number) {
  const { isBigScreen } = useIsBigScreen();
  // As in `useLeavingHeader`: a tablet that is turned would hold the header far below the screen.
  useEffect(() => scrollY.set(0), [isBigScreen, scrollY]);
  const style = useAnimatedStyle(() => {
    const gone = Math.min(scrollY.get(), above);
    return { transform: [{ translateY: pinnedShift(scrollY.get(), gone, above) }] };
  }, [above]);
  return useHeldHeader(above, style);
}
