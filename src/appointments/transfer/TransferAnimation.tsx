import { type ComponentType, type ReactNode, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg';
import { rotationStyle } from '@/foundation/constants';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { height, width, widthForReAnimated } from '@/foundation/sizing';
import { useTransferAppointmentSelector } from '@/foundation/store/slices/transfer-appointment';
import { type ColorName, useColors } from '@/foundation/theme';
import { pictureAddress } from '@/server/consultants';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const easing = Easing.inOut(Easing.quad);

/** Milliseconds from the start. */
const ARC_AT = 2710;
const GREEN_AT = 5750;

/** Goes from 0 to 1 once; it is there at once for those who asked for stillness. */
function useStep(delay: number, duration: number) {
  const still = useReducedMotion();
  const value = useSharedValue(still ? 1 : 0);
  useEffect(() => {
    if (!still) value.set(withDelay(delay, withTiming(1, { duration, easing })));
  }, [value, still, delay, duration]);
  return value;
}

/** How far the hand-over has come: not begun, on its way, arrived. */
function useStage(isOpenModal: boolean) {
  const still = useReducedMotion();
  const [stage, setStage] = useState(still ? 2 : 0);
  const moves = isOpenModal && !still;
  useAfter(moves ? ARC_AT : undefined, () => setStage(1));
  useAfter(moves ? GREEN_AT : undefined, () => setStage(2));
  return stage;
}

/** A session goes from one consultant to another. */
export function TransferAnimation({ isOpenModal }: { isOpenModal: boolean }) {
  const rtl = useRtl();
  const stage = useStage(isOpenModal);
  return (
    <View aria-hidden style={[styles.row, rotationStyle(rtl)]}>
      {stage > 0 ? (
        <TransferLinearGradientAnimation gradientColor={stage > 1 ? 'GreenBase' : 'OrangeBase'} />
      ) : null}
      <FirstCircleTransferAnimation />
      <LastCircleTransferAnimation />
    </View>
  );
}

/** Who had the session. The picture slides into its place. */
function FirstCircleTransferAnimation() {
  const { currentTransferAppointmentOldConsultant: former } = useTransferAppointmentSelector();
  const firstCircleFade = useStep(1000, 1000);
  const firstCircleProgress = useStep(2100, 1000);
  const arriving = useAnimatedStyle(() => ({
    transform: [{ translateX: (1 - firstCircleFade.get()) * widthForReAnimated(80) }],
  }));
  return (
    <Animated.View style={[styles.first, arriving]}>
      <Face picture={former.profile_image} color="OrangeBase" progress={firstCircleProgress} />
    </Animated.View>
  );
}

/** Who takes it over. */
function LastCircleTransferAnimation() {
  const { currentTransferAppointmentNewConsultant: next } = useTransferAppointmentSelector();
  const lastCircleFade = useStep(3850, 500);
  const lastCircleProgress = useStep(4450, 1000);
  const appearing = useAnimatedStyle(() => ({ opacity: lastCircleFade.get() }));
  return (
    <Animated.View style={[styles.last, appearing]}>
      <Face picture={next.profile_image} color="GreenBase" progress={lastCircleProgress} isTurned />
    </Animated.View>
  );
}

interface FaceProps {
  picture: string | undefined;
  color: ColorName;
  progress: SharedValue<number>;
  /** The ring fills from the other side. */
  isTurned?: boolean;
}

const SIDE = width(73.2);
const LENGTH = Math.PI * width(62);

/** A picture in a ring that fills from the side of the arc. */
function Face({ picture = '', color, progress, isTurned = false }: FaceProps) {
  const ink = useColors()[color];
  const rtl = useRtl();
  const filling = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - progress.get()) }));
  const centre = { cx: SIDE / 2, cy: SIDE / 2 };
  return (
    <View style={styles.circle}>
      <View style={[styles.svgContainer, isTurned && styles.turned]}>
        <Svg width={SIDE} height={SIDE}>
          <Circle {...centre} r={width(32.4)} fill="white" stroke={ink} strokeOpacity={0.2} strokeWidth={3} />
          <AnimatedCircle
            {...centre}
            r={width(31.2)}
            fill="none"
            stroke={ink}
            strokeWidth={2}
            strokeLinecap="round"
            strokeDasharray={`${LENGTH} ${LENGTH}`}
            animatedProps={filling}
          />
          <Circle {...centre} r={width(30)} fill="white" stroke={ink} strokeOpacity={0.2} strokeWidth={3} />
        </Svg>
      </View>
      <View style={rotationStyle(rtl)}>
        <ImageWithBlurhash imageUri={pictureAddress(picture)} resizeMode="cover" imageStyle={styles.image} />
      </View>
    </View>
  );
}

const CIRCLE = width(74.4);

/** The library's types lack the children of `Defs`. */
const Definitions = Defs as ComponentType<{ children?: ReactNode }>;
const AnimatedRect = Animated.createAnimatedComponent(Rect);
const AnimatedPath = Animated.createAnimatedComponent(Path);

const ARC = 'm51 40 5.661-2.91c33.963-17.454 70.715-17.454 104.678 0L167 40';
const start = { x1: 46.124, y1: 40, x2: 168.654, y2: 44.892 };
const reversed = { x1: 168.654, y1: 44.892, x2: 46.124, y2: 40 };

/** The way from one consultant to the other. It draws itself; once the session has arrived its colour turns round. */
function TransferLinearGradientAnimation({ gradientColor }: { gradientColor: ColorName }) {
  const ink = useColors()[gradientColor];
  const isGreen = gradientColor === 'GreenBase';
  const still = useReducedMotion();
  const name = useId().replace(/\W/g, '');
  const rectProgress = useSharedValue(still ? 1 : 0);
  const stopOffsetProgress = useSharedValue(still && isGreen ? 1 : 0);
  useEffect(() => {
    rectProgress.set(withTiming(1, { duration: 1500, easing }));
  }, [rectProgress]);
  useEffect(() => {
    if (isGreen) stopOffsetProgress.set(withDelay(250, withTiming(1, { duration: 200, easing })));
  }, [isGreen, stopOffsetProgress]);

  const uncovering = useAnimatedProps(() => ({ x: rectProgress.get() * 218 }));
  const leaving = useAnimatedProps(() => ({ strokeOpacity: 1 - stopOffsetProgress.get() }));
  const coming = useAnimatedProps(() => ({ strokeOpacity: stopOffsetProgress.get() }));
  const line = { d: ARC, fill: 'none', strokeWidth: 2.5, strokeDasharray: '3 3' };
  return (
    <View style={styles.place}>
      <Svg width={width(159 * 1.2)} height={width(60 * 1.2)} viewBox="0 0 159 60">
        <Definitions>
          {[start, reversed].map((ends, at) => (
            <LinearGradient key={at} id={`${name}${at}`} {...ends} gradientUnits="userSpaceOnUse">
              <Stop offset="0" stopColor={ink} />
              <Stop offset="1" stopColor="#E9E8E4" stopOpacity={0.08} />
            </LinearGradient>
          ))}
        </Definitions>
        <G x={-25}>
          <AnimatedPath {...line} stroke={`url(#${name}0)`} animatedProps={leaving} />
          <AnimatedPath {...line} stroke={`url(#${name}1)`} animatedProps={coming} />
          <AnimatedRect width={218} height={64} fill="white" animatedProps={uncovering} />
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: width(264),
    height: CIRCLE,
    marginTop: height(30),
    marginHorizontal: width(20),
    justifyContent: 'center',
  },
  first: { position: 'absolute', left: 1 },
  last: { position: 'absolute', right: 1 },
  circle: { width: CIRCLE, height: CIRCLE, alignItems: 'center', justifyContent: 'center' },
  svgContainer: { position: 'absolute' },
  turned: { transform: [{ rotate: '180deg' }] },
  image: { width: width(58), height: width(58), borderRadius: width(32.4) },
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
