import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

const WIDEST = width(343);

/** Grows from a drop to the whole card once it is chosen, and shrinks again. */
export function ChosenFill({ isChosen, isStill }: { isChosen: boolean; isStill?: boolean }) {
  const { Blue01, Blue03 } = useColors();
  const progress = useDerivedValue(
    () => (isStill && isChosen ? 1 : withTiming(isChosen ? 1 : 0, { duration: 300 })),
    [isChosen, isStill],
  );
  const grown = useAnimatedStyle(() => {
    const grownBy = progress.get();
    return {
      width: `${grownBy * 100}%`,
      height: `${Math.min(grownBy / 0.3, 1) * 100}%`,
      borderRadius: interpolate(grownBy, [0, 1], [WIDEST, corner.box]),
      borderWidth: grownBy,
    };
  });
  return (
    <View style={styles.frame}>
      <Animated.View style={[{ backgroundColor: Blue03, borderColor: Blue01 }, grown]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // It covers the line of the card too.
  frame: { position: 'absolute', inset: -1, alignItems: 'center', justifyContent: 'center' },
});
