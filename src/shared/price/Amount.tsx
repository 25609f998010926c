import { StyleSheet, View } from 'react-native';
import { type Look, looks } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text/money';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';

interface AmountProps {
  /** A text is shown unchanged. */
  children: string | number;
  variant?: ColorName;
  look?: Look;
  weight?: '400' | '500' | '700';
  /** What others pay, or what it cost before. It is struck through, and not read aloud. */
  isFormer?: boolean;
}

/** A sum in riyals. The sign stands left of the number in both languages. */
export function Amount(props: AmountProps) {
  const { children, variant = 'BlackBase', look = 'body', weight = '500', isFormer = false } = props;
  const written = typeof children === 'number' ? amountText(children) : children;
  return (
    <View role="img" aria-hidden={isFormer} aria-label={`${written} ${strings.ryal}`} style={styles.amount}>
      <AppIcon icon={sarIcon} size={looks[look].size - 1} variant={variant} variantType="fill" />
      <AppText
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
