import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, outline } from '@/ui-kit/icons/draw';
import { crown } from '@/ui-kit/icons/shapes';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const crownIcon = outline(crown, { color: blue });

interface OfferPriceProps {
  /** The membership pays for it. */
  isWithPlus: boolean;
  price: number;
  /** 0 without one. */
  oldPrice: number;
  /** In place of a price of 0. */
  free?: string;
}

/** What joining costs. */
export function OfferPrice({ isWithPlus, price, oldPrice, free }: OfferPriceProps) {
  if (isWithPlus) {
    return (
      <Row alignItems="center" style={styles.free}>
        <AppIcon icon={crownIcon} size={16} />
        <AppText look="text" strong style={styles.words}>
          {strings.freeHalvioPlus}
        </AppText>
      </Row>
    );
  }
  return (
    <Row alignItems="center" style={styles.prices}>
      {free && !price ? (
        <AppText look="body" strong>
          {free}
        </AppText>
      ) : (
        <Amount>{price}</Amount>
      )}
      {oldPrice ? (
        <Amount isFormer look="text" weight="400" variant="GrayBase">
          {oldPrice}
        </Amount>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  free: { gap: across.tight },
  words: { flexShrink: 1 },
  prices: { gap: across.close, flexWrap: 'wrap' },
});
