import { StyleSheet } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { usePaymentContext } from '@/foundation/contexts';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, dot, outline } from '@/ui-kit/icons/draw';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { Amount } from '@/shared/price/Amount';
import { DiscountDetailsModal } from './DiscountDetailsModal';
import { SectionBox } from './SectionBox';
import { toPayRows } from './to-pay-rows';

const infoIcon = outline(`${circle(12, 12, 9.25)}M12 11.25v5${dot(12, 7.9)}`);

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
              <Row alignItems="center" justifyContent="space-between" style={styles.row}>
                {name === 'discount' && isExplained ? (
                  <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
                    <Row alignItems="center" style={styles.label}>
                      {text}
                      <AppIcon icon={infoIcon} size={18} variant="GrayBase" variantType="stroke" />
                    </Row>
                  </Touchable>
                ) : (
                  text
                )}
                <Amount variant={isTotal ? 'BlueBase' : 'BlackBase'} weight={isTotal ? '700' : '500'}>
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

const styles = StyleSheet.create({
  ruled: { borderTopWidth: 1 },
  row: { minHeight: tall.row, gap: across.near },
  label: { gap: across.close },
});
