import { StyleSheet, View } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { usePaymentContext } from '@/foundation/contexts';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { Row } from '@/ui-kit/view/Row';
import { Amount } from '@/shared/price/Amount';

const SAUDI_ARABIA = '966';

/** Offers citizens to verify their identity, and with it to pay no VAT. */
export function VatExemption() {
  const { vat, event, course, isHalvioPlus, loading, setShowVerifyIdModal } = usePaymentContext();
  const patient = useAppSelector(({ auth }) => auth.user?.user);
  const isUnknown = !patient?.nationalIdVerified && !patient?.nationalId;
  if (patient?.countryCode !== SAUDI_ARABIA || !isUnknown || event || course || isHalvioPlus) return null;
  return (
    <AnimatedVariantView layout={LinearTransition} variant="Blue03" style={styles.card}>
      <Row alignItems="center" style={styles.offer}>
        <View style={styles.words}>
          <AppText look="text" strong>
            {strings.vatExemption}
          </AppText>
          <AppText look="note">{strings.saudiVatMessage}</AppText>
        </View>
        <ActionButton
          btnText={strings.verify2}
          btnStyle={styles.button}
          textBtnStyle={styles.label}
          onPress={() => {
            if (!loading) setShowVerifyIdModal(true);
          }}
        />
      </Row>
      {vat ? (
        <Row alignItems="center" justifyContent="space-between">
          <AppText look="text" variant="GrayBase">
            {strings.youSave}
          </AppText>
          <Amount look="text">{vat}</Amount>
        </Row>
      ) : null}
    </AnimatedVariantView>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: across.edge, borderRadius: corner.box, padding: across.edge, gap: down.near },
  offer: { gap: across.near },
  words: { flex: 1, gap: down.tight },
  button: { height: TOUCH, paddingHorizontal: across.edge },
  label: { fontSize: 15 },
});
