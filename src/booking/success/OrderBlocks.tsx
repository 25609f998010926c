import { StyleSheet, View } from 'react-native';
import { TestsDetailsModal } from '@/checkout/sections';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type LaboratoryPurchase } from '@/shared/purchase';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { ziriduLogo } from '@/ui-kit/icons/medical';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

type LaboratoryBlockProps = { order: LaboratoryPurchase['ziriduData'] };

/** What the laboratory will test, and how to reach it. */
export function LaboratoryBlock({ order }: LaboratoryBlockProps) {
  const { phone } = order.branch;
  const rtl = useRtl();
  const tests = useSheet();
  return (
    <View style={styles.laboratory}>
      <VariantView borderVariant="Gray03" style={styles.tests}>
        <Row alignItems="center" justifyContent="space-between">
          <AppIcon icon={ziriduLogo} />
          <Touchable onPress={() => tests.open()} accessibilityRole="button">
            <Row alignItems="center">
              <AppText look="note" strong variant="BlueBase">
                {strings.view}
              </AppText>
              <AppIcon
                icon={rtl ? arrowLeft : arrowRight}
                size={18}
                variant="BlueBase"
                variantType="stroke"
              />
            </Row>
          </Touchable>
        </Row>
        <Row alignItems="center" style={styles.line}>
          <AppText look="text" strong>
            {strings.RecordedTests}
          </AppText>
          <AppText look="text" variant="GrayBase" numberOfLines={1} style={styles.name}>
            {order.package?.name || strings.testCount(order.tests?.length ?? 0)}
          </AppText>
        </Row>
      </VariantView>
      <AppText look="text">{strings.ziriduWillContactWithYou}</AppText>
      {phone ? (
        <Row alignItems="center" justifyContent="space-between">
          <AppText look="text" style={styles.number}>
            {phone}
          </AppText>
          <Touchable onPress={() => void callNumber(phone)} accessibilityRole="button">
            <Row alignItems="center" style={styles.line}>
              <AppIcon icon={phoneSvg} size={20} />
              <AppText look="text" strong variant="BlueBase">
                {strings.call}
              </AppText>
            </Row>
          </Touchable>
        </Row>
      ) : null}
      <TestsDetailsModal {...tests} ziriduData={order} />
    </View>
  );
}

const styles = StyleSheet.create({
  number: { writingDirection: 'ltr' },
  laboratory: { gap: down.edge },
  tests: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.near },
  line: { gap: across.close },
  name: { flex: 1 },
});
