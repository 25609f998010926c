import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

/** How far below its place a line stands in each position. The last one is where the text is read. */
const POSITIONS = [240, 200, 180, 90, 0].map(height);
const LAST = POSITIONS.length - 1;

/** When the groups of lines appear, faintly and then wholly, in milliseconds, and from which position. */
const GROUPS = [
  { appears: 550, settles: 1070, from: 0 },
  { appears: 2340, settles: 3140, from: 2 },
  { appears: 4220, settles: 5020, from: 3 },
  { appears: 5580, settles: 6450, from: 3 },
];

/** When the lines up to `last` spring to their next position. Each follows a moment after the one above. */
const MOVES = [
  { at: 550, first: 0, last: 1, to: 1 },
  { at: 1520, first: 0, last: 1, to: 2 },
  { at: 3090, first: 0, last: 4, to: 3 },
  { at: 4970, first: 0, last: 8, to: 4 },
  { at: 5530, first: 9, last: 11, to: 4 },
];
const AFTER_THE_LINE_ABOVE = 70;

const spring = {
  damping: 50,
  mass: 6,
  stiffness: 240,
  restDisplacementThreshold: 0.001,
  restSpeedThreshold: 0.001,
};

/** Moves a line to a position after a while. Gives the timer, to call it off. */
const _translate = (translateLine: SharedValue<number>, delay = 0, translating = 1) =>
  setTimeout(() => translateLine.set(withSpring(translating, spring)), delay);

/** What the mood tracker is for, line by line. */
export function WelcomeMessage() {
  const { moodWelcome } = strings;
  return (
    // The lines are one text for a screen reader, which reads them in one go.
    <View accessible aria-label={moodWelcome.flat().join(' ')} style={styles.message}>
      {moodWelcome.map((lines, group) => (
        <View key={group}>
          {lines.map((text, at) => (
            <WelcomeLine
              key={text}
              text={text}
              group={group}
              index={moodWelcome.slice(0, group).flat().length + at}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

function WelcomeLine({ text, group, index }: { text: string; group: number; index: number }) {
  const isStill = useReducedMotion();
  const { appears, settles, from } = GROUPS[group]!;
  const position = useSharedValue(isStill ? LAST : from);
  const color = useSharedValue(isStill ? 2 : 0);

  useEffect(() => {
    if (isStill) return undefined;
    const moves = MOVES.filter(({ first, last }) => index >= first && index <= last);
    const timers = [
      ...moves.map(({ at, first, to }) =>
        _translate(position, at + (index - first) * AFTER_THE_LINE_ABOVE, to),
      ),
      setTimeout(() => color.set(withTiming(1)), appears),
      setTimeout(() => color.set(withTiming(2)), settles),
    ];
    return () => timers.forEach(clearTimeout);
  }, [isStill, index, position, color, appears, settles]);

  const moved = useAnimatedStyle(() => ({
    opacity: interpolate(color.get(), [0, 1, 2], [0, 0.45, 1]),
    transform: [{ translateY: interpolate(position.get(), [0, 1, 2, 3, 4], POSITIONS) }],
  }));
  return (
    <Animated.View style={moved}>
      <AppText look="subject" textAlign="center">
        {text}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, justifyContent: 'center', gap: down.apart },
});
