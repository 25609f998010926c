import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, {
  measure,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useSharedValue,
} from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { height, isIpad, phoneWidth, width } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { onValue } from '@/platform/realtime';
import { WordMark } from '@/platform/splash/WordMark';
import { asNumber, asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { CompletedPrivacyRealTimePart } from './CompletedPrivacyRealTimePart';
import { rings } from './rings';

interface PrivacyCircles2Props {
  /** How far the page around it is scrolled, and how much of that is in sight. */
  translateY: SharedValue<number>;
  contentHeight: SharedValue<number>;
  /** Set once the figures have come into sight. The page keeps it, so that they roll only once. */
  startAnimation: SharedValue<boolean>;
}

/** How far down in the block the figures begin. */
const MARK = height(274);

/** Tells the patient that they are in good company: rings around the logo, then the figures of the service. */
export function PrivacyCircles2({ translateY, contentHeight, startAnimation }: PrivacyCircles2Props) {
  const block = useAnimatedRef<Animated.View>();
  const drawn = useSharedValue(0);
  useAnimatedReaction(
    () => ({ end: translateY.get() + contentHeight.get(), drawn: drawn.get() }),
    ({ end, drawn: isDrawn }) => {
      if (!isDrawn || startAnimation.get()) return;
      // What stands above it loads by and by, so its place is looked up again each time.
      const place = measure(block);
      if (place && end > place.y + MARK) startAnimation.set(true);
    },
  );
  return (
    <Animated.View ref={block} onLayout={({ nativeEvent }) => drawn.set(nativeEvent.layout.height)}>
      <View style={styles.picture}>
        <SvgMarkup aria-hidden xml={rings} width={SIDE} height={(SIDE * 310) / 300} />
        <LinearGradient colors={fade} style={StyleSheet.absoluteFill} />
        <View style={styles.logo}>
          <WordMark width={0.15 * SIDE} />
        </View>
        <TextCard />
      </View>
      <View style={styles.figures}>
        <CompletedPrivacyCardHOC startAnimation={startAnimation} />
      </View>
    </Animated.View>
  );
}

const white = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;
const fade = [white(0), white(0.2), white(0.9), white(1), white(1)] as const;

const SIDE = width(300) * (isIpad ? 1.5 : 1);

/** Keeps the service's figures as the servers count them. */
function useFigures() {
  const dispatch = useAppDispatch();
  useFirebaseListener(() =>
    onValue(envConfig.consultantRealTimeNode, (value) => {
      if (!value) return;
      const node = asRecord(value);
      const payload = {
        // The servers count a session once, and two people spent their time on it.
        totalAppointmentsDuration: asNumber(node.totalAppointmentsDuration) * 2,
        totalFreeAppointmentsDuration: asNumber(node.totalFreeAppointmentsDuration) * 2,
        satisfactionRatio: asNumber(node.satisfactionRatio),
        ratesCount: asNumber(node.ratesCount),
      };
      dispatch({ type: 'set-statistics-numbers', payload });
    }),
  );
  return useAppSelector((state) => state.statisticsNumbers);
}

/** What the service has done so far, in up to four figures. One that isn't known is left out. */
export function CompletedPrivacyCardHOC({ startAnimation }: { startAnimation: SharedValue<boolean> }) {
  const figures = useFigures();
  const { totalAppointmentsDuration, totalFreeAppointmentsDuration, satisfactionRatio, ratesCount } = figures;
  const hasMore = Boolean(totalFreeAppointmentsDuration || satisfactionRatio);
  const parts = [
    {
      title: strings.minutesOfConsultation,
      consultantNumber: totalAppointmentsDuration,
      haveBorder: hasMore,
    },
    {
      title: strings.minutesOfFreeAppointments,
      details: strings.communityServiceProvided,
      consultantNumber: totalFreeAppointmentsDuration,
      haveBorder: Boolean(satisfactionRatio),
    },
    {
      title: strings.service_satisfaction_rate,
      consultantNumber: satisfactionRatio,
      percentage: true,
      haveBorder: Boolean(ratesCount),
    },
    { title: strings.service_rates_count, consultantNumber: ratesCount },
  ];
  return (
    <View style={phoneWidth}>
      {parts.map((part, place) =>
        part.consultantNumber ? (
          <CompletedPrivacyRealTimePart
            key={part.title}
            {...part}
            delay={200 * (place + 1)}
            startAnimation={startAnimation}
          />
        ) : null,
      )}
    </View>
  );
}

/** A speech bubble over the logo. */
const TextCard = () => (
  <View style={styles.layer}>
    <View style={styles.pointer}>
      <Blur />
    </View>
    <View style={styles.bubble}>
      <Blur />
      <AppText size={14} weight="500" textAlign="center">
        {strings.notAlone}
      </AppText>
    </View>
  </View>
);

/** The rings behind the bubble stay a hint. */
const Blur = () => (IsIos ? <BlurView tint="light" intensity={2} style={StyleSheet.absoluteFill} /> : null);

const paleBlue = '#DDE5FEF2';

const styles = StyleSheet.create({
  picture: { alignItems: 'center' },
  logo: {
    position: 'absolute',
    top: 0.4 * SIDE,
    width: 0.2 * SIDE,
    height: 0.2 * SIDE,
    borderRadius: 0.1 * SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 2px 12px rgba(72, 109, 246, 0.16)',
  },
  figures: { marginTop: -SIDE / 3 },
  layer: { ...StyleSheet.absoluteFill, bottom: '50%', alignItems: 'center', justifyContent: 'flex-end' },
  bubble: {
    marginBottom: width(52.5),
    paddingVertical: height(12),
    paddingHorizontal: width(16),
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: paleBlue,
  },
  pointer: {
    position: 'absolute',
    bottom: width(44.5),
    width: width(24),
    height: width(24),
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: paleBlue,
    transform: [{ rotate: '45deg' }],
  },
});
