import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  LinearTransition,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { AppText } from '@/ui-kit/text/AppText';

const DIGITS = [...'0123456789'];

/** Milliseconds. */
const DELAY = 100;
const DURATION = 1800;

interface WalletAnimatedNumberProps {
  /** As it is written: digits roll, everything else stands still. */
  number: string;
  numberHeight: number;
}

/** A number whose digits roll to the next one. It runs from the left in both languages. */
export const WalletAnimatedNumber = ({ number, numberHeight }: WalletAnimatedNumberProps) => (
  <View aria-hidden style={[styles.number, { height: numberHeight }]}>
    {[...number].map((character, place) => (
      <WalletNumberTick key={place} character={character} height={numberHeight} />
    ))}
  </View>
);

function WalletNumberTick({ character, height }: { character: string; height: number }) {
  const still = useReducedMotion();
  const digit = Number(character) || 0;
  const target = -digit * height;
  const offset = useSharedValue(target);
  const isFirst = useRef(true);
  useEffect(() => {
    // A new column shows its digit at once; only one that had another rolls.
    const rolls = !isFirst.current && digit > 0 && !still;
    isFirst.current = false;
    const roll = { duration: DURATION, easing: Easing.elastic(0.9) };
    offset.set(rolls ? withDelay(DELAY, withTiming(target, roll)) : target);
  }, [digit, target, still, offset]);
  const rolled = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <Animated.View
      entering={FadeIn.duration(50)}
      exiting={FadeOut.duration(500)}
      layout={still ? undefined : LinearTransition}
    >
      <Animated.View style={rolled}>
        {(digit ? DIGITS : [character]).map((cell) => (
          <AppText key={cell} size={48} weight="700" textAlign="center" style={{ lineHeight: height }}>
            {cell}
          </AppText>
        ))}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ number: { flexDirection: 'row', overflow: 'hidden' } });
