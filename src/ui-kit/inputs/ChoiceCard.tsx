import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ChoiceCardProps {
  label: string;
  isChosen: boolean;
  /** Several of them can be chosen. */
  isOneOfMany?: boolean;
  onPress: () => void;
  /** Stands at the reading end. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One of several answers. The host puts those of which one can be chosen into a view with the role `radiogroup`. */
export function ChoiceCard({ label, isChosen, isOneOfMany, onPress, icon, style }: ChoiceCardProps) {
  const { Blue01, Blue03, Gray02 } = useColors();
  const colors = isChosen
    ? { backgroundColor: Blue03, borderColor: Blue01 }
    : { backgroundColor: Gray02, borderColor: Gray02 };
  return (
    <Touchable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      aria-label={label}
      activeOpacity={1}
      onPress={onPress}
      style={[styles.card, colors, style]}
    >
      <Row alignItems="center" style={styles.contents}>
        <AppText
          look="body"
          strong={isChosen}
          variant={isChosen ? 'BlueBase' : 'GrayBase'}
          style={styles.label}
        >
          {label}
        </AppText>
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
  contents: { gap: across.close },
  label: { flexShrink: 1, flexGrow: 1 },
});
