import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, {
  measure,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useSharedValue,
} from 'react-native-reanimated';
import { height, isIpad, width } from '@/foundation/sizing';
import { WordMark } from '@/platform/splash/WordMark';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { CompletedPrivacyCardHOC } from './CompletedPrivacyCardHOC';
import { rings } from './rings';
import { TextCard } from './TextCard';

interface PrivacyCircles2Props {
  /** How far the page around it is scrolled, and how much of that is in sight. */
  translateY: SharedValue<number>;
  contentHeight: SharedValue<number>;
  /** Set once the figures have come into sight. The page keeps it, so that they roll only once. */
  startAnimation: SharedValue<boolean>;
}

/** So far down in the block the figures begin. */
const MARK = height(274);

/** Tells the patient that they are in good company: rings around the logo, then the figures of the service. */
export function PrivacyCircles2({ translateY, contentHeight, startAnimation }: PrivacyCircles2Props) {
  const block = useAnimatedRef<Animated.View>();
  const drawn = useSharedValue(0);
  useAnimatedReaction(
    () => ({ end: translateY.get() + contentHeight.get(), drawn: drawn.get() }),
    ({ end, drawn: isDrawn }) => {
      if (!isDrawn || startAnimation.get()) return;
      // What stands above it loads by and by, so its place is looked up anew each time.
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
});
