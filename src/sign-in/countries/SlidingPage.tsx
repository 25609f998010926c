import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { isIos } from '@/platform/device';
import { useLiveWindow } from '@/platform/window';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { useDialog } from '@/ui-kit/sheets/use-dialog';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { clipped } from '@/ui-kit/view/clipped';

/** Most of the way is done in the first third. */
const slide = { duration: isIos ? 300 : 1000, easing: Easing.out(isIos ? Easing.cubic : Easing.exp) };

interface SlidingPageProps {
  show: boolean;
  onPressBeside: () => void;
  onGone: () => void;
  children: ReactNode;
}

/** A white page that comes in from the side of the reading start and leaves on the other; on iOS it rises. */
export function SlidingPage({ show, onPressBeside, onGone, children }: SlidingPageProps) {
  const rtl = useRtl();
  const window = useLiveWindow();
  const layer = useRef<View>(null);
  useDialog(layer);

  /** -1 before it comes, 0 in place, 1 when it has left. */
  const way = useSharedValue(-1);
  useEffect(() => way.set(withTiming(show ? 0 : 1, slide)), [show, way]);
  useAnimatedReaction(
    () => way.get() > 0.995,
    (hasLeft, hadLeft) => {
      if (hasLeft && !hadLeft) scheduleOnRN(onGone);
    },
  );

  const backdrop = useAnimatedStyle(() => ({
    opacity: interpolate(way.get(), [-1, 0, 1], [0, 0.4, 0], Extrapolation.CLAMP),
  }));
  const page = useAnimatedStyle(() => {
    if (isIos) return { transform: [{ translateY: Math.abs(way.get()) * window.height }] };
    return { transform: [{ translateX: way.get() * (rtl ? -window.width : window.width) }] };
  }, [rtl, window.width, window.height]);

  return (
    <View ref={layer} style={styles.layer}>
      <Backdrop onPress={onPressBeside}>
        <AnimatedVariantView variant="BlackBase" style={[StyleSheet.absoluteFill, backdrop]} />
      </Backdrop>
      <Animated.View accessibilityViewIsModal style={[styles.page, page]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, ...clipped },
  page: {
    flex: 1,
    marginTop: 50,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: 'white',
  },
});
