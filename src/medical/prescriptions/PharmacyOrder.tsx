import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { vedavPhoneNumber } from '@/server/client';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { myPostItemIcon } from '@/ui-kit/icons/files';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pinIcon } from '../icons';
import { DirectionsPill, type Place, wayTo } from '../pharmacy/directions';

interface PharmacyOrderProps extends Place {
  /** The address of the branch; empty where it isn't known. */
  branchName: string;
  /** The pharmacy's own number; empty until there is one. */
  orderNo?: string;
}

/** Where the medicine of a prescription waits, and how to ask for it. */
export function PharmacyOrder({ branchName, orderNo, ...place }: PharmacyOrderProps) {
  const showWay = wayTo(branchName, place);
  return (
    <View style={styles.block}>
      {[
        branchName
          ? strings.formatString(strings.prescriptionSentToPharmacyNot1, { branchName })
          : strings.prescriptionSentToPharmacy,
        orderNo ? strings.prescriptionSentToPharmacyNot2 : '',
        strings.prescriptionSentToPharmacyNot3,
      ]
        .filter(Boolean)
        .map((paragraph, at) => (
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

const styles = StyleSheet.create({
  block: { gap: down.near },
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge, marginTop: down.close },
  row: { minHeight: tall.row, gap: across.close },
  number: { writingDirection: 'ltr' },
  place: { flex: 1 },
});
