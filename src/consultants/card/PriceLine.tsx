import { StyleSheet } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { smallCrownIcon } from './icons';
import { priceOf } from './price';

interface PriceLineProps {
  item: ConsultantCardItem;
  organizationId?: string;
  /** The membership pays for the session. */
  isIncluded?: boolean;
}

/** What 30 minutes cost this patient. */
export function PriceLine({ item, organizationId, isIncluded }: PriceLineProps) {
  if (isIncluded) {
    return (
      <Row alignItems="center" style={styles.included}>
        <AppIcon icon={smallCrownIcon} size={16} />
        <AppText size={13} weight="600" style={styles.plus}>
          {strings.includedInPlus}
        </AppText>
      </Row>
    );
  }
  const { amount, before } = priceOf(item, organizationId);
  return (
    <AppText size={12} variant="GrayBase">
      <AppText size={15} weight="700">
        {amount}
      </AppText>
      {before ? (
        <>
          {' '}
          <AppText aria-hidden variant="GrayBase" style={styles.before}>
            {before}
          </AppText>
        </>
      ) : null}
      {` ${strings.ryal} / 30 ${strings.min}`}
    </AppText>
  );
}

const styles = StyleSheet.create({
  included: { gap: width(6) },
  plus: { color: '#2970FF' },
  before: { textDecorationLine: 'line-through' },
});
