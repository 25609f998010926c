import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** What 30 minutes cost this patient, and what they would cost without the membership. */
export function GuidePrice({ item }: { item: ConsultantCardItem }) {
  const usual = Number(item.cost);
  const member = item.halvioPlusCostValue;
  if (!usual) return null;
  const perHalfHour = `/ 30 ${strings.min}`;
  return (
    <View style={styles.price}>
      <AppText look="note" variant="GrayBase">
        {strings.price2}
      </AppText>
      <Row alignItems="center" style={styles.line}>
        {item.showFreeSession || member ? <AppIcon icon={crownIcon} size={16} /> : null}
        {item.showFreeSession ? (
          <AppText look="text" strong variant="BlueBase">
            {strings.includedInPlus}
          </AppText>
        ) : (
          <>
            <Amount look="text" variant="BlueBase">
              {member ?? usual}
            </Amount>
            <AppText look={member ? 'badge' : 'text'} strong variant={member ? 'GrayBase' : 'BlueBase'}>
              {perHalfHour}
            </AppText>
          </>
        )}
        {member && !item.showFreeSession ? (
          <Row aria-hidden alignItems="center" style={styles.before}>
            <Amount isFormer look="tiny" weight="400" variant="GrayBase">
              {usual}
            </Amount>
            <AppText look="tiny" variant="GrayBase">
              {perHalfHour}
            </AppText>
          </Row>
        ) : null}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  price: { marginTop: down.edge },
  line: { flexWrap: 'wrap', gap: across.tight },
  before: { gap: across.tight, marginHorizontal: across.tight },
});
