import { StyleSheet } from 'react-native';
import { usePaymentContext } from '@/foundation/contexts';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Amount } from '@/shared/price/Amount';

/** Says where the discount comes from. */
export function DiscountDetailsModal(state: SheetState) {
  const { discount, redeemCashbackValue, isHalvioPlusDiscount, selectedPackage, realCoupon } =
    usePaymentContext();
  const offered = sumOf(discount, -redeemCashbackValue);
  const isPackage = !isHalvioPlusDiscount && Boolean(selectedPackage?.discount);
  const sources = [
    isHalvioPlusDiscount && strings.byMembership,
    isPackage && strings.byPackage,
    realCoupon && strings.byCode(realCoupon),
  ].filter(Boolean);
  const rows = [
    { label: sources.join(' + ') || strings.discount, value: offered },
    { label: strings.byInvitations, value: redeemCashbackValue },
  ].filter(({ value }) => value > 0);
  return (
    <Sheet state={state} title={strings.whyDiscount}>
      {rows.map(({ label, value }) => (
        <Row key={label} alignItems="center" justifyContent="space-between" style={styles.row}>
          <AppText look="body" style={styles.label}>
            {label}
          </AppText>
          <Amount>{value}</Amount>
        </Row>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: tall.row, gap: across.near },
  label: { flex: 1 },
});
