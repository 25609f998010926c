import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';

const CELL = height(40);
const spring = { damping: 190, mass: 8, stiffness: 55 };

/** Rolls again and again; returns what ends it. */
function keepRolling(offset: SharedValue<number>) {
  let isOver = false;
  const roll = () => {
    if (isOver) return;
    const { start, end } = nextRoll(Math.round(-offset.get() / CELL), someLength());
    offset.set(-start * CELL);
    offset.set(
      withSpring(-end * CELL, spring, (isAtRest) => {
        if (isAtRest) scheduleOnRN(roll);
      }),
    );
  };
  offset.set(0);
  roll();
  return () => {
    isOver = true;
    cancelAnimation(offset);
  };
}

function Emoji({ emoji }: { emoji: string }) {
  return (
    <View style={styles.cell}>
      <AppText size={20} textAlign="center">
        {emoji}
      </AppText>
    </View>
  );
}

/** One face after another, for the question how the patient feels. */
export function AnimatedEmojis() {
  const { Orange02 } = useColors();
  const still = useReducedMotion();
  // Where nothing may move, a friendly face asks.
  const offset = useSharedValue(still ? -emojis.indexOf('😊') * CELL : 0);
  useFocusEffect(useCallback(() => (still ? undefined : keepRolling(offset)), [offset, still]));
  const rolling = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return (
    <View aria-hidden style={styles.place}>
      <View style={[styles.circle, styles.ground, { backgroundColor: Orange02 }]} />
      <View style={[styles.circle, clipped]}>
        <Animated.View style={rolling}>
          {[...emojis, ...emojis].map((emoji, at) => (
            <Emoji key={at} emoji={emoji} />
          ))}
        </Animated.View>
      </View>
    </View>
  );
}

export const emojis = ['😠', '😔', '😊', '😓', '😥', '😇', '☺\uFE0F', '🤩', '😞'];

/** How far a roll goes; 4 and 8 come half as often as the others. */
const lengths = [4, 5, 6, 7, 8];

const someLength = () => lengths[Math.round(Math.random() * 4)]!;

/**
 * The next roll of a column that holds the list twice, in cells from its top and upwards. It may first jump back to the
 * same face in the first list, so that it never comes to the end.
 */
export function nextRoll(last: number, length: number) {
  const start = last % emojis.length;
  return { start, end: last > length ? start + length : length };
}

const styles = StyleSheet.create({
  place: { width: CELL, height: CELL + height(2.5) },
  circle: { width: CELL, height: CELL, borderRadius: CELL / 2 },
  ground: { position: 'absolute', top: height(2.5) },
  cell: { width: CELL, height: CELL, paddingTop: height(2.5), justifyContent: 'center' },
});
