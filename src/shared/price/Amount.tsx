import { StyleSheet, View } from 'react-native';
import { type Look, looks } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';

interface AmountProps {
  /** As it is to be read. */
  children: string | number;
  variant?: ColorName;
  look?: Look;
  weight?: '500' | '700';
}

/** A sum in riyals. The sign stands left of the number in both languages. */
export function Amount({ children, variant = 'BlackBase', look = 'body', weight = '500' }: AmountProps) {
  return (
    <View role="img" aria-label={`${children} ${strings.ryal}`} style={styles.amount}>
      <AppIcon icon={sarIcon} size={looks[look].size - 1} variant={variant} variantType="fill" />
      <AppText look={look} weight={weight} variant={variant} textAlign="left">
        {children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ amount: { flexDirection: 'row', alignItems: 'center', gap: width(3) } });
