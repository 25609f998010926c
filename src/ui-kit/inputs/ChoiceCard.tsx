import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ChosenFill } from './ChosenFill';

interface ChoiceCardProps {
  label: string;
  /** What choosing it means. */
  hint?: string;
  isChosen: boolean;
  /** Several of them can be chosen. */
  isOneOfMany?: boolean;
  /** For many short answers side by side. */
  isSmall?: boolean;
  /** Shows at once that it is chosen. */
  isStill?: boolean;
  onPress: () => void;
  /** Stands at the reading end. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One of several answers. The host puts those of which one can be chosen into a view with the role `radiogroup`. */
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
        <View style={styles.words}>
          <AppText
            look={isSmall ? 'text' : 'body'}
            strong={isChosen}
            variant={isChosen ? 'BlueBase' : 'GrayBase'}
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
});
