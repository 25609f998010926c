import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  withTiming,
} from 'react-native-reanimated';
import { height, heightForReAnimated, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
const LOWEST = 3;
const HIGHEST = [12, 7, 10];
/** From here on the badge shows fully. */
const HEARD = 10;

interface SoundLevelProps {
  animationValue: SharedValue<number>;
}

/** Shows in the corner of a tile that this person speaks. With reduced motion it stays, as a sign of the microphone. */
export function SoundLevelComponent({ animationValue }: SoundLevelProps) {
  const colors = useColors();
  const still = useReducedMotion();
  const appearing = useAnimatedStyle(() => ({
    opacity: still ? 1 : interpolate(animationValue.get(), [0, HEARD], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View style={[styles.badge, { backgroundColor: colors.BlueBase }, appearing]}>
      {HIGHEST.map((highest) => (
        <Bar key={highest} highest={highest} animationValue={animationValue} />
      ))}
    </Animated.View>
  );
}

function Bar({ highest, animationValue }: SoundLevelProps & { highest: number }) {
  const colors = useColors();
  const still = useReducedMotion();
  const growing = useAnimatedStyle(() => {
    if (still) return { height: heightForReAnimated(highest) };
    const points = interpolate(animationValue.get(), [0, FULL_LEVEL], [LOWEST, highest], Extrapolation.CLAMP);
    return { height: withTiming(heightForReAnimated(points), FOLLOWS_IN) };
  });
  return (
    <View style={styles.place}>
      <Animated.View style={[styles.bar, { backgroundColor: colors.WhiteBase }, growing]} />
    </View>
  );
}

interface SpeakingHaloProps {
  level: SharedValue<number>;
  /** How many times as large as the picture it gets. */
  largest: number;
  /** Its colour and shape. */
  style: StyleProp<ViewStyle>;
}

/** Lies behind a picture and grows while that person speaks. */
export function SpeakingHalo({ level, largest, style }: SpeakingHaloProps) {
  const still = useReducedMotion();
  const growing = useAnimatedStyle(() => {
    const scale = interpolate(level.get(), [0, FULL_LEVEL], [1, largest], Extrapolation.CLAMP);
    return { transform: [{ scale: still ? 1 : withTiming(scale, FOLLOWS_IN) }] };
  });
  return <Animated.View style={[StyleSheet.absoluteFill, style, growing]} />;
}

/** As loud as this counts as loudest; engines go up to 255. */
const FULL_LEVEL = 200;

/** Long enough that a voice swells and fades, though it is measured many times a second. */
const FOLLOWS_IN = { duration: 220 };

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: height(8),
    right: width(8),
    width: height(20),
    height: height(20),
    borderRadius: height(10),
    paddingHorizontal: height(4),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  place: { justifyContent: 'center' },
  bar: { width: height(3), borderRadius: height(1.5) },
});
