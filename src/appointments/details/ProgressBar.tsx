import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { clipped } from '@/ui-kit/view/clipped';

const SEGMENT = 100;
/** Milliseconds of one way along the bar. */
const PASS = 1200;

/** Shows that something is still going on, not how far it is. */
export function ProgressBar() {
  const rtl = useRtl();
  const still = useReducedMotion();
  const { Blue03, BlueBase } = useColors();
  const { screenWidth, screenHeight } = useIsBigScreen();
  const short = Math.min(screenWidth, screenHeight);
  const place = useSharedValue(-SEGMENT);
  useEffect(() => {
    if (still) return place.set(short / 2 - SEGMENT);
    place.set(-SEGMENT);
    place.set(withRepeat(withTiming(short + 20, { duration: PASS, easing: Easing.inOut(Easing.quad) }), -1));
  }, [place, short, still]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }));
  return (
    <Animated.View
      role="progressbar"
      aria-label={strings.AwaitingApprovalFromTheConsultant}
      entering={FadeIn.duration(100)}
      exiting={FadeOut.duration(100)}
      style={[styles.track, { width: short - 32, backgroundColor: Blue03 }, rotationStyle(rtl)]}
    >
      <Animated.View style={[styles.segment, { backgroundColor: BlueBase }, moving]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 7, alignSelf: 'center', ...clipped },
  segment: { width: SEGMENT, height: 4, borderRadius: 7 },
});
