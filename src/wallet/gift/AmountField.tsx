import { useRef } from 'react';
import { Pressable, StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { letters } from '@/ui-kit/text/fonts';

interface AmountFieldProps {
  amount: string;
  onChangeText: (text: string) => void;
  onBlur: () => void;
  isWrong: boolean;
}

/** The amount in large figures, with the riyal sign left of it. */
export function AmountField({ amount, onChangeText, onBlur, isWrong }: AmountFieldProps) {
  const rtl = useRtl();
  const colors = useColors();
  const field = useRef<TextInput>(null);
  return (
    <View style={[styles.box, { borderColor: isWrong ? colors.RedBase : colors.Gray03 }]}>
      <AppText look="note" variant="GrayBase">
        {strings.enterAmount}
      </AppText>
      <Pressable
        tabIndex={-1}
        onPress={() => field.current?.focus()}
        style={[styles.row, { justifyContent: rtl ? 'flex-end' : 'flex-start' }]}
      >
        <AppIcon icon={sarIcon} size={24} variant="BlackBase" variantType="fill" />
        <TextInput
          ref={field}
          accessibilityLabel={strings.enterAmount}
          aria-invalid={isWrong}
          value={amount}
          onChangeText={onChangeText}
          onBlur={onBlur}
          placeholder="200"
          placeholderTextColor={colors.Gray01}
          keyboardType="number-pad"
          inputMode="numeric"
          returnKeyType="done"
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={[styles.field, letters(rtl, '500'), { color: colors.BlackBase }]}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: down.tight,
    borderWidth: 1,
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: across.close },
  field: {
    minWidth: width(24),
    paddingVertical: 0,
    fontSize: fontSize(28),
    textAlign: 'left',
    outlineStyle: 'none' as 'solid',
    // Phones do this by themselves.
    fieldSizing: 'content',
  } as TextStyle,
});
