import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type SessionDuration } from '@/server/consultants';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface PriceSummaryProps {
  price: number | '';
  duration: SessionDuration | undefined;
  /** The membership's discount is taken off. */
  isMemberPrice: boolean;
}

export function PriceSummary({ price, duration, isMemberPrice }: PriceSummaryProps) {
  return (
    <View style={styles.lines}>
      {price ? (
        <Row alignItems="center" style={styles.price}>
          <View style={styles.amount}>
            <AppIcon icon={sarIcon} size={15} variant="BlackBase" variantType="fill" />
            <AppText look="body" strong>
              {price}
            </AppText>
          </View>
          {isMemberPrice ? <AppText look="note">{`( ${strings.halvioPlus} )`}</AppText> : null}
        </Row>
      ) : null}
      <AppText look="note" variant="GrayBase">
        {duration ? `${duration.duration} ${strings.minutes}${price ? ` • ${strings.beforeVat}` : ''}` : ''}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: down.tight },
  price: { gap: across.tight, flexWrap: 'wrap' },
  // The sign stands left of the amount in both languages.
  amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
});
