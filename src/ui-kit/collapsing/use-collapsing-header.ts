import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { fontSize, height } from '@/foundation/sizing';

/** How far the large title stands below the compact one, and how far the backdrop behind it slides away. */
export const HEADER_HEIGHT = height(88);
const TRAVEL = HEADER_HEIGHT;
/** The backdrop's style places it this much too low. */
export const BACKDROP_LIFT = height(50);

const far = height(150) * 2;
const aside = height(40);
const largeTitle = fontSize(25);
const smallTitle = fontSize(17);

/** The scroll offset moves and shrinks the title into the bar, and everything else with it. */
export function useCollapsingHeader() {
  const offset = useSharedValue(0);
  const side = useRtl() ? aside : -aside;
  const onScroll = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
  });

  // Not held at the top: pulled down, the backdrop follows the finger.
  const backdrop = useAnimatedStyle(() => {
    const shift = interpolate(
      offset.get(),
      [0, TRAVEL, far],
      [-BACKDROP_LIFT, -TRAVEL - BACKDROP_LIFT, -TRAVEL - BACKDROP_LIFT],
    );
    return { transform: [{ translateY: shift }] };
  });
  const shade = useAnimatedStyle(() => ({ opacity: interpolate(offset.get(), [0, TRAVEL, far], [0, 1, 1]) }));

  const titleDown = () => {
    'worklet';
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    return interpolate(offset.get(), points, [HEADER_HEIGHT * 0.9, 0, 0], Extrapolation.CLAMP);
  };
  const title = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    const across = interpolate(offset.get(), points, [side, 0, 0], Extrapolation.CLAMP);
    return { transform: [{ translateY: titleDown() }, { translateX: across }] };
  }, [side]);
  const titleText = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    return {
      fontSize: interpolate(offset.get(), points, [largeTitle, smallTitle, smallTitle], Extrapolation.CLAMP),
    };
  });
  const companion = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT, HEADER_HEIGHT * 1.5];
    const opacity = interpolate(offset.get(), points, [1, 0.2, 0.2], Extrapolation.CLAMP);
    return { opacity, transform: [{ translateY: titleDown() }] };
  });

  return { onScroll, backdrop, shade, title, titleText, companion };
}
