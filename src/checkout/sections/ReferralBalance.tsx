import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeInDown, FadeOutUp } from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { useAfter } from '@/foundation/here';
import { usePaymentContext } from '../payment-context';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { useRedeemableCashback } from '@/server/wallet';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Amount } from '@/shared/price/Amount';

/** Takes the balance out of the payment when a code that was just applied has asked for that. */
function useRelease() {
  const { toggleRedeemCashback, setToggleRedeemCashback, setRedeemCashbackValue } = usePaymentContext();
  const release = useEffectEvent(() => setRedeemCashbackValue(0));
  useEffect(() => {
    if (toggleRedeemCashback) release();
  }, [toggleRedeemCashback]);
  useAfter(toggleRedeemCashback ? 500 : undefined, () => setToggleRedeemCashback(false));
}

/** Pays with what the patient has earned by invitations. */
export function ReferralBalance() {
  const payment = usePaymentContext();
  const { purchase, redeemCashbackValue, redeemReferralBalance, total, loading } = payment;
  const { data: settings } = useAppSettings();
  const balance = useRedeemableCashback({ disabled: useNoLoginUser() });
  useRelease();

  const remaining = balance.data?.remaining ?? 0;
  // The balance is read again when the patient pays, and stays on the screen meanwhile.
  const isKnown = balance.isSuccess && (loading || !balance.isFetching);
  // These purchases are sent without the balance.
  const isRefused =
    purchase.organizationId ||
    payment.isInsuranceInstant ||
    payment.isInsuranceAppointment ||
    payment.isZiridu;
  if (!remaining || !isKnown || !settings?.enablePatientReferral || isRefused) return null;

  const isOn = redeemCashbackValue !== 0;
  return (
    <AnimatedVariantView entering={FadeInDown} exiting={FadeOutUp} variant="Green01" style={styles.section}>
      <Row alignItems="center" style={styles.row}>
        <Row {...readAsOne} alignItems="center" style={[styles.row, styles.words]}>
          <VariantView variant="white" style={styles.balance}>
            <Amount look="text">{amountText(remaining)}</Amount>
          </VariantView>
          <View style={styles.words}>
            <AppText look="text" strong>
              {strings.yourReferralBalance}
            </AppText>
            <AppText look="note" variant="GrayBase">
              {strings.payWithReferralBalance}
            </AppText>
          </View>
        </Row>
        <ToggleSwitch
          label={strings.yourReferralBalance}
          isOn={isOn}
          isDisabled={loading || (!isOn && !total)}
          onToggle={() => {
            vibrate();
            redeemReferralBalance(remaining);
          }}
        />
      </Row>
    </AnimatedVariantView>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: across.edge, borderRadius: corner.box, padding: across.near },
  row: { gap: across.near },
  balance: { borderRadius: corner.field, paddingHorizontal: across.close, paddingVertical: down.close },
  words: { flex: 1 },
});
