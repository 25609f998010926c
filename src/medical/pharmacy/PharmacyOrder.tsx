import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { vedavPhoneNumber } from '@/server/client';
import { type DispensingOrderStatus } from '@/server/medical';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { myPostItemIcon } from '@/ui-kit/icons/files';
import { copyIcon } from '@/ui-kit/icons/rows';
import { useCopying } from '@/ui-kit/rows/CopyButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pinIcon } from '../icons';
import { DirectionsPill, type Place, wayTo } from './directions';

interface PharmacyOrderProps extends Place {
  /** The address of the branch; empty where it isn't known. */
  branchName: string;
  /** The pharmacy's own number; empty until there is one. */
  orderNo?: string;
  status?: DispensingOrderStatus;
}

/** Nobody should set out for a medicine that doesn't wait. */
function whatToDo({ branchName, orderNo, status }: PharmacyOrderProps) {
  const ended: Partial<Record<DispensingOrderStatus, string>> = strings.medicineNotWaiting;
  const isEnded = status && ended[status];
  if (isEnded) return [isEnded, strings.prescriptionSentToPharmacyNot3];
  return [
    branchName
      ? strings.formatString(strings.prescriptionSentToPharmacyNot1, { branchName })
      : strings.prescriptionSentToPharmacy,
    ...(orderNo ? [strings.prescriptionSentToPharmacyNot2] : []),
    strings.prescriptionSentToPharmacyNot3,
  ];
}

/** Where the medicine of a prescription waits, and how to ask for it. */
export function PharmacyOrder(props: PharmacyOrderProps) {
  const { branchName, orderNo } = props;
  const showWay = wayTo(branchName, props);
  return (
    <View style={styles.block}>
      {whatToDo(props).map((paragraph, at) => (
        <AppText key={at} look="text">
          {paragraph}
        </AppText>
      ))}
      <VariantView borderVariant="Gray03" style={styles.box}>
        {orderNo ? <OrderNumber orderNo={orderNo} /> : null}
        <Touchable onPress={() => void callNumber(vedavPhoneNumber)}>
          <Row alignItems="center" style={styles.row}>
            <AppIcon icon={phoneSvg} variant="GrayBase" variantType="stroke" />
            <AppText look="text" variant="BlueBase" style={styles.number}>
              {vedavPhoneNumber}
            </AppText>
          </Row>
        </Touchable>
        {showWay ? (
          <Touchable onPress={showWay}>
            <Row alignItems="center" style={styles.row}>
              <AppIcon icon={pinIcon} variant="GrayBase" variantType="stroke" />
              <AppText look="text" style={styles.place}>
                {strings.getLocation}
              </AppText>
              <DirectionsPill />
            </Row>
          </Touchable>
        ) : null}
      </VariantView>
    </View>
  );
}

function OrderNumber({ orderNo }: { orderNo: string }) {
  const [isCopied, copy] = useCopying(orderNo);
  return (
    <Touchable aria-label={`${orderNo}, ${strings.orderNumber}, ${strings.copy}`} onPress={copy}>
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={myPostItemIcon} variant="GrayBase" variantType="stroke" />
        <AppText look="text" variant="BlueBase">
          {orderNo}
        </AppText>
        <View>
          <AppIcon icon={copyIcon} size={18} />
          <AppToolTip show={isCopied} />
        </View>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.near },
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge, marginTop: down.close },
  row: { minHeight: tall.row, gap: across.close },
  number: { writingDirection: 'ltr' },
  place: { flex: 1 },
});
