import { PixelRatio, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  LinearTransition,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { AppText } from './AppText';

/** All digits in one text. With one for each, a slow phone would need half a second for a page's figures. */
const DIGITS = [...'0123456789'].join('\n');
/** Milliseconds. */
const DURATION = 1800;

const getPosition = (digit: number, height: number) => -digit * height;

interface Rolling {
  /** The height of one line, in points. */
  numberHeight: number;
  /** Design points. */
  size: number;
  /** Milliseconds before the digits move. */
  delay?: number;
  /** Until this is true the digits wait at 0. If it is missing, they are in place from the beginning. */
  startAnimation?: SharedValue<boolean>;
}

interface AnimatedNumberProps extends Rolling {
  /** The number as it is written. Its digits roll, and other characters don't. */
  number: string;
}

/**
 * A number whose digits roll to their value. It runs from the left in both languages. Screen readers would
 * read each digit ten times, so the host has to say the number.
 */
export const AnimatedNumber = ({ number, ...rolling }: AnimatedNumberProps) => (
  <View aria-hidden style={[styles.number, { height: rolling.numberHeight }]}>
    {[...number].map((character, place) => (
      <NumberTick key={place} {...rolling} character={character} />
    ))}
  </View>
);

function NumberTick({
  character,
  numberHeight,
  size,
  delay = 0,
  startAnimation,
}: Rolling & { character: string }) {
  const still = useReducedMotion();
  const digit = Number(character) || 0;
  // Android rounds lines up to whole pixels of the screen, so this is just below one. Else a 9 would stand lower than a 1.
  const line = (PixelRatio.getPixelSizeForLayoutSize(numberHeight) - 0.01) / PixelRatio.get();
  const target = getPosition(digit, line);
  const rolled = useAnimatedStyle(() => {
    const isWaiting = startAnimation?.get() === false;
    const roll = { duration: DURATION, easing: Easing.elastic(0.9) };
    // Characters that aren't digits have only one line.
    const moves = digit > 0 && !still;
    const offset = moves ? (isWaiting ? 0 : withDelay(delay, withTiming(target, roll))) : target;
    return { transform: [{ translateY: offset }] };
  });

  return (
    <Animated.View
      entering={FadeIn.duration(50)}
      exiting={FadeOut.duration(500)}
      layout={still ? undefined : LinearTransition}
    >
      <Animated.View style={rolled}>
        <AppText
          size={size}
          weight="700"
          textAlign="center"
          // By itself a phone makes a text no higher than the view around it, and draws only the lines that fit. One line
          // is spare, or rounding could lose the last.
          style={{ lineHeight: line, height: 11 * line }}
        >
          {digit ? DIGITS : character}
        </AppText>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ number: { flexDirection: 'row', overflow: 'hidden' } });
