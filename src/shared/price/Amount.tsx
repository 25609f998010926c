import { StyleSheet, View } from 'react-native';
import { type Look, looks } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text/money';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs, unread } from '@/ui-kit/view/read-aloud';

interface AmountProps {
  /** A text is shown unchanged. */
  children: string | number;
  variant?: ColorName;
  look?: Look;
  weight?: '400' | '500' | '700';
  /** What others pay, or what it cost before. It is struck through, and not read aloud. */
  isFormer?: boolean;
  /** Something beside it says the sum. */
  isSilent?: boolean;
}

/** A sum in riyals. The sign stands left of the number in both languages. */
export function Amount(props: AmountProps) {
  const { children, variant = 'BlackBase', look = 'body', weight = '500' } = props;
  const { isFormer = false, isSilent = isFormer } = props;
  const written = typeof children === 'number' ? amountText(children) : children;
  return (
    <View {...readAs(`${written} ${strings.ryal}`)} aria-hidden={isSilent} style={styles.amount}>
      <AppIcon icon={sarIcon} size={looks[look].size - 1} variant={variant} variantType="fill" />
      <AppText
        {...unread}
        look={look}
        weight={weight}
        variant={variant}
        textAlign="left"
        style={isFormer && styles.former}
      >
        {written}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: width(3) },
  former: { textDecorationLine: 'line-through' },
});
