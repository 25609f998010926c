import { StyleSheet, View } from 'react-native';
import { TestsDetailsModal } from '@/checkout/sections';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { vedavPhoneNumber } from '@/server/client';
import { openMap } from '@/server/session';
import { type LaboratoryPurchase } from '@/shared/purchase';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { outline } from '@/ui-kit/icons/draw';
import { myPostItemIcon } from '@/ui-kit/icons/files';
import { ziriduLogo } from '@/ui-kit/icons/medical';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type BookingSuccessParams } from '../routes';

const pinIcon = outline(
  'M12 20.75s6.75-5.75 6.75-11a6.75 6.75 0 0 0-13.5 0c0 5.25 6.75 11 6.75 11zM12 12.25a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5z',
);
const turnRightIcon = outline('M5.75 19.25v-6a3 3 0 0 1 3-3h9.5M14.5 6.25l4 4-4 4');

/** Where the medicine waits, and how to ask for it. */
export function PharmacyBlock({ params }: { params: BookingSuccessParams }) {
  const { storeAddress = '', orderNo, latitude, longitude } = params;
  const rtl = useRtl();
  const hasPlace = latitude !== undefined && longitude !== undefined;
  const showWay = () => {
    const name = `${strings.durezarPharmacy}${rtl ? '،' : ','} ${storeAddress}`;
    if (hasPlace) void openMap(latitude, longitude, name);
  };
  return (
    <View style={styles.block}>
      {[
        strings.formatString(strings.prescriptionSentToPharmacyNot1, { branchName: storeAddress }),
        strings.prescriptionSentToPharmacyNot2,
        strings.prescriptionSentToPharmacyNot3,
      ].map((paragraph, at) => (
        <AppText key={at} look="text">
          {paragraph}
        </AppText>
      ))}
      <VariantView borderVariant="Gray03" style={styles.box}>
        {orderNo ? (
          <Row alignItems="center" style={styles.row}>
            <AppIcon icon={myPostItemIcon} variant="GrayBase" variantType="stroke" />
            <AppText look="text" variant="BlueBase" aria-label={`${strings.orderNumber} ${orderNo}`}>
              {orderNo}
            </AppText>
            <CopyButton text={orderNo} />
          </Row>
        ) : null}
        <Touchable onPress={() => void callNumber(vedavPhoneNumber)} accessibilityRole="button">
          <Row alignItems="center" style={styles.row}>
            <AppIcon icon={phoneSvg} variant="GrayBase" variantType="stroke" />
            <AppText look="text" variant="BlueBase" style={styles.number}>
              {vedavPhoneNumber}
            </AppText>
          </Row>
        </Touchable>
        {hasPlace ? (
          <Touchable onPress={showWay} accessibilityRole="button">
            <Row alignItems="center" style={styles.row}>
              <AppIcon icon={pinIcon} variant="GrayBase" variantType="stroke" />
              <AppText look="text" style={styles.place}>
                {strings.getLocation}
              </AppText>
              <Row alignItems="center" variant="Blue03" style={styles.pill}>
                <View style={rtl && styles.mirrored}>
                  <AppIcon icon={turnRightIcon} size={18} variant="BlueBase" variantType="stroke" />
                </View>
                <AppText look="note" strong variant="BlueBase">
                  {strings.directions}
                </AppText>
              </Row>
            </Row>
          </Touchable>
        ) : null}
      </VariantView>
    </View>
  );
}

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
  block: { gap: down.near },
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge, marginTop: down.close },
  row: { minHeight: tall.row, gap: across.close },
  number: { writingDirection: 'ltr' },
  place: { flex: 1 },
  pill: { height: tall.chip, borderRadius: corner.round, paddingHorizontal: across.near, gap: across.tight },
  mirrored: { transform: [{ scaleX: -1 }] },
  laboratory: { gap: down.edge },
  tests: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.near },
  line: { gap: across.close },
  name: { flex: 1 },
});
