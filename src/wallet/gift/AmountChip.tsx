import { StyleSheet } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { corner, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface AmountChipProps {
  value: string;
  amount: string;
  /** Empty when the chosen chip is pressed again. */
  onAmount: (amount: string) => void;
}

export function AmountChip({ value, amount, onAmount }: AmountChipProps) {
  const rtl = useRtl();
  const colors = useColors();
  const isSelected = value === amount;
  const color = isSelected ? 'WhiteBase' : 'GrayBase';
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      aria-label={`${value} ${strings.ryal}`}
      activeOpacity={0.7}
      hitSlop={(TOUCH - height(34)) / 2}
      onPress={() => {
        vibrate();
        onAmount(isSelected ? '' : value);
      }}
      style={[
        styles.chip,
        { paddingHorizontal: width(rtl ? 10 : 12) },
        { backgroundColor: isSelected ? colors.BlueBase : colors.Gray02 },
      ]}
    >
      <AppIcon icon={sarIcon} size={13} variant={color} variantType="fill" />
      <AppText look="note" strong={isSelected} variant={color}>
        {value}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: width(3),
    minWidth: width(62),
    height: height(34),
    borderRadius: corner.round,
  },
});
