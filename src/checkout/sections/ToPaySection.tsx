import { StyleSheet } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { amountText, sumOf, portionOf } from '@/foundation/text';
import { isPhoneApp } from '@/platform/device';
import { alertIcon } from '@/shared/payment-marks/icons';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { usePaymentContext, type PaymentState } from '../payment-context';
import { SectionBox } from './SectionBox';
/** What the purchase costs, row by row. */
export function ToPaySection() {
  const payment = usePaymentContext();
  const sheet = useSheet();
  const rows = toPayRows(payment);
  const { isHalvioPlusDiscount, redeemCashbackValue, selectedPackage } = payment;
  const isExplained = Boolean(isHalvioPlusDiscount || redeemCashbackValue || selectedPackage?.id);
  if (!rows.length) return null;
  return (
    <>
      <SectionBox title={strings.toPay}>
        {rows.map(({ name, label, value }, index) => {
          const isTotal = name === 'total';
          const hasButton = name === 'discount' && isExplained;
          // The button says the sum too: on phones the two would be read apart, or the wrong way round.
          const spoken =
            hasButton && isPhoneApp ? `${label}, ${amountText(value)} ${strings.ryal}` : undefined;
          const text = (
            <AppText look="text" variant="GrayBase">
              {label}
            </AppText>
          );
          return (
            <AnimatedVariantView
              key={name}
              layout={LinearTransition}
              borderVariant="Gray03"
              style={index ? styles.ruled : null}
            >
              <Row
                {...(hasButton ? undefined : readAsOne)}
                alignItems="center"
                justifyContent="space-between"
                style={styles.row}
              >
                {hasButton ? (
                  <Touchable activeOpacity={0.7} aria-label={spoken} onPress={() => sheet.open()}>
                    <Row alignItems="center" style={styles.label}>
                      {text}
                      <AppIcon icon={alertIcon} size={18} variant="GrayBase" variantType="stroke" />
                    </Row>
                  </Touchable>
                ) : (
                  text
                )}
                <Amount
                  isSilent={Boolean(spoken)}
                  variant={isTotal ? 'BlueBase' : 'BlackBase'}
                  weight={isTotal ? '700' : '500'}
                >
                  {value}
                </Amount>
              </Row>
            </AnimatedVariantView>
          );
        })}
      </SectionBox>
      <DiscountDetailsModal {...sheet} />
    </>
  );
}

/** Says where the discount comes from. */
function DiscountDetailsModal(state: SheetState) {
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
        <Row key={label} {...readAsOne} alignItems="center" justifyContent="space-between" style={styles.row}>
          <AppText look="body" style={styles.reason}>
            {label}
          </AppText>
          <Amount>{value}</Amount>
        </Row>
      ))}
    </Sheet>
  );
}

type Amounts = Pick<PaymentState, 'cost' | 'discount' | 'vat' | 'total' | 'isInsuranceInstant'>;

type ToPayRow = { name: 'cost' | 'discount' | 'vat' | 'total'; label: string; value: number };

/** The rows of the amounts, the total last. None while the price isn't known: zeros would look like a free purchase. */
function toPayRows({ cost, discount, vat, total, isInsuranceInstant }: Amounts): ToPayRow[] {
  if (cost === undefined) return [];
  const amounts = { cost, discount: isInsuranceInstant ? 0 : discount, vat, total };
  return (['cost', 'discount', 'vat', 'total'] as const)
    .filter((name) => name !== 'discount' || amounts.discount)
    .map((name) => ({ name, label: strings[name], value: portionOf(amounts[name], 1, 1) }));
}

const styles = StyleSheet.create({
  ruled: { borderTopWidth: 1 },
  row: { minHeight: tall.row, gap: across.near },
  label: { gap: across.close },
  reason: { flex: 1 },
});
