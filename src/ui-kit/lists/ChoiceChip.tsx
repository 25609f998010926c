import { type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ChoiceChipProps {
  label: string;
  icon: ReactNode;
  isSelected: boolean;
  isOneOfMany: boolean;
  disabled: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  titleStyle: StyleProp<TextStyle>;
}

export function ChoiceChip(props: ChoiceChipProps) {
  const { label, icon, isSelected, isOneOfMany, disabled, onPress, style, titleStyle } = props;
  const { Gray01, Gray02, Gray03, white } = useColors();
  const colors = isSelected
    ? { backgroundColor: Gray02, borderColor: Gray01 }
    : { backgroundColor: white, borderColor: Gray03 };
  const { height: leastHeight = height(40) } = StyleSheet.flatten(style) ?? {};
  return (
    <Touchable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-label={label}
      aria-disabled={disabled}
      activeOpacity={disabled ? 1 : 0.9}
      hitSlop={2}
      onPress={disabled ? undefined : onPress}
      // A label that is too long for the phone takes another line.
      style={[colors, styles.chip, style, { height: 'auto', minHeight: leastHeight }]}
    >
      <Row style={styles.content}>
        <AppText
          size={15}
          weight="400"
          variant={isSelected ? 'BlackBase' : 'GrayBase'}
          style={[styles.label, titleStyle]}
        >
          {label}
        </AppText>
        {icon}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    paddingHorizontal: width(12),
    paddingVertical: height(6),
    borderRadius: width(8),
    borderWidth: 1,
  },
  label: { flexShrink: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between', gap: width(7) },
});
