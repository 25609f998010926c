import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  css,
  Extrapolation,
  FadeIn,
  FadeOut,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, maxScreenWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { infoIcon } from './transfer-icons';

/** Where the bar rests beside the screen: only its icon is left in sight. */
const rightValue = maxScreenWidth - width(104);
const leftValue = -rightValue;
/** How far it can be moved up and down. */
const topBorder = -height(420);
const bottomBorder = 0;
/** Beyond this it counts as swiped. */
const SWIPED = 30;

interface SnackBarHaveAppointmentProps {
  isLoading: boolean;
  onPress: () => void;
}

/** Reminds of a session that waits for a decision. It can be swiped aside to either side and moved out of the way. */
export function SnackBarHaveAppointment({ isLoading, onPress }: SnackBarHaveAppointmentProps) {
  const rtl = useRtl();
  const still = useReducedMotion();
  const { drag, isDragged, moving, ground, fading, counterMoving } = useSwipe(rtl);
  // A browser takes the end of a swipe for a press as well.
  const press = () => {
    if (!isDragged.get()) onPress();
    isDragged.set(false);
  };
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.place}>
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.bar, moving]}>
          <Touchable gestureHandler activeOpacity={0.9} aria-busy={isLoading} onPress={press}>
            <Animated.View style={[styles.ground, ground]}>
              <Row alignItems="center" style={styles.row}>
                <Animated.View style={[styles.mark, counterMoving]}>
                  <VariantView variant="lightBlue" style={styles.disc}>
                    {isLoading ? (
                      <AppSpinner size={20} />
                    ) : (
                      <AppIcon icon={infoIcon} size={20} variant="BlueBase" variantType="stroke" />
                    )}
                  </VariantView>
                </Animated.View>
                <Animated.View style={[styles.texts, fading]}>
                  <AppText look="text" strong>
                    {strings.transferOffered}
                  </AppText>
                  <AppText look="note" variant="GrayBase">
                    {strings.click_to_continue}
                  </AppText>
                </Animated.View>
              </Row>
              <Animated.View style={[styles.track, fading]}>
                <Animated.View style={!still && motion.wandering}>
                  <VariantView variant="BlueBase" style={styles.runner} />
                </Animated.View>
              </Animated.View>
            </Animated.View>
          </Touchable>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

function useSwipe(rtl: boolean) {
  const translateX = useSharedValue(0);
  const translateY = useSharedValue(0);
  const prevValueX = useSharedValue(0);
  const prevValueY = useSharedValue(0);
  const hideProgressContainer = useSharedValue(0);
  const isDragged = useSharedValue(false);

  const drag = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .activeOffsetY([-10, 10])
    .onBegin(() => {
      isDragged.set(false);
    })
    .onStart(() => {
      isDragged.set(true);
    })
    .onUpdate(({ translationX, translationY }) => {
      translateX.set(prevValueX.get() + translationX);
      translateY.set(prevValueY.get() + translationY);
      if (Math.abs(translateX.get()) > SWIPED && hideProgressContainer.get() === 0) {
        hideProgressContainer.set(withTiming(1, { duration: 200 }));
      }
    })
    .onEnd(() => {
      const x = translateX.get();
      const rest = x < leftValue / 2 ? leftValue : x > rightValue / 2 ? rightValue : 0;
      translateX.set(withSpring(rest));
      prevValueX.set(rest);
      if (!rest) hideProgressContainer.set(withTiming(0, { duration: 300 }));
      const y = Math.min(Math.max(translateY.get(), topBorder), bottomBorder);
      if (y !== translateY.get()) translateY.set(withSpring(y));
      prevValueY.set(y);
    });

  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.get() }, { translateY: translateY.get() }],
  }));
  const ground = useAnimatedStyle(() => {
    const hidden = hideProgressContainer.get();
    // In whole hundredths: a colour with a number such as 9e-9 in it ends the app.
    const shade = Math.round(12 * Math.max(0, 1 - 2 * hidden)) / 100;
    return {
      backgroundColor: interpolateColor(hidden, [0, 1], ['rgba(255,255,255,1)', 'rgba(255,255,255,0)']),
      boxShadow: `0 8px 24px rgba(10, 19, 38, ${shade})`,
    };
  });
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(translateX.get(), [-SWIPED, 0, SWIPED], [0, 1, 0], Extrapolation.CLAMP),
  }));
  // The icon stands where reading starts. It stays when the bar is swiped to that side, and else goes along.
  const counterMoving = useAnimatedStyle(() => {
    const x = translateX.get();
    const back = rtl
      ? interpolate(x, [0, rightValue], [0, -rightValue], Extrapolation.CLAMP)
      : interpolate(x, [leftValue, 0], [rightValue, 0], Extrapolation.CLAMP);
    const shade = Math.round(16 * Math.max(0, 2 * hideProgressContainer.get() - 1)) / 100;
    return {
      transform: [{ translateX: back }],
      boxShadow: `0 4px 12px rgba(10, 19, 38, ${shade})`,
    };
  }, [rtl]);
  return { drag, isDragged, moving, ground, fading, counterMoving };
}

/** How far the mark below the text wanders. */
const WAY = width(304);

const motion = css.create({
  wandering: {
    animationName: css.keyframes({
      '0%': { transform: [{ translateX: 0 }] },
      '33%': { transform: [{ translateX: 0 }] },
      '67%': { transform: [{ translateX: WAY }] },
      '100%': { transform: [{ translateX: 0 }] },
    }),
    animationDelay: 700,
    animationDuration: 3300,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  },
});

const DISC = width(40);

const styles = StyleSheet.create({
  place: { paddingVertical: down.edge, alignItems: 'center', pointerEvents: 'box-none' },
  bar: { width: maxScreenWidth - 2 * across.edge },
  ground: { borderRadius: corner.box },
  row: { gap: across.near, paddingHorizontal: across.near, paddingVertical: down.near },
  mark: { borderRadius: DISC },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight },
  track: { height: 3, marginHorizontal: across.near },
  runner: { width: width(40), height: 3, borderRadius: 3 },
});
