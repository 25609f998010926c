import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { across, corner, down, tall } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ChoiceCardProps {
  label: string;
  /** Explains what this choice means. */
  hint?: string;
  isChosen: boolean;
  /** The patient can choose several. */
  isOneOfMany?: boolean;
  /** For many short answers, which stand side by side. */
  isSmall?: boolean;
  /** For a column of numbers. */
  isCentred?: boolean;
  /** Shows the choice without an animation. */
  isStill?: boolean;
  onPress: () => void;
  /** Stands before the label. */
  startIcon?: ReactNode;
  /** Stands at the end of the card, in the direction of reading. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One of several answers. If only one can be chosen, the host has to have the role `radiogroup`. */
export function ChoiceCard(props: ChoiceCardProps) {
  const { label, hint, isChosen, isOneOfMany, isSmall, icon } = props;
  const { Gray02 } = useColors();
  return (
    <Touchable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      aria-label={hint ? `${label}. ${hint}` : label}
      activeOpacity={1}
      onPress={props.onPress}
      style={[
        styles.card,
        isSmall && styles.small,
        { backgroundColor: Gray02, borderColor: Gray02 },
        props.style,
      ]}
    >
      <ChosenFill isChosen={isChosen} isStill={props.isStill} />
      <Row alignItems="center" style={styles.contents}>
        {props.startIcon}
        <View style={styles.words}>
          <AppText
            look={isSmall ? 'text' : 'body'}
            strong={isChosen}
            textAlign={props.isCentred ? 'center' : undefined}
            variant={isChosen ? 'BlueBase' : 'Black02'}
          >
            {label}
          </AppText>
          {hint ? (
            <AppText look="note" variant="Black02">
              {hint}
            </AppText>
          ) : null}
        </View>
        {icon}
      </Row>
    </Touchable>
  );
}

const WIDEST = width(343);

/** Grows from a point to the whole card when it is chosen, and shrinks again. */
function ChosenFill({ isChosen, isStill }: { isChosen: boolean; isStill?: boolean }) {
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
  card: {
    minHeight: tall.row,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderRadius: corner.box,
    borderWidth: 1,
  },
  small: { minHeight: height(40), paddingVertical: down.close },
  contents: { gap: across.close },
  words: { flexShrink: 1, flexGrow: 1 },
  // Also covers the card's border.
  frame: { position: 'absolute', inset: -1, alignItems: 'center', justifyContent: 'center' },
});
