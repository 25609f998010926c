import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { vibrate, IsIos } from '@/foundation/constants';
import { useIsInSaudiArabia } from '@/foundation/here';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { amountText, sumOf } from '@/foundation/text';
import { PaymentOptionsModal, MethodRow } from '@/shared/payment/PaymentOptionsModal';
import { Amount } from '@/shared/price/Amount';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type PaymentMethodValue } from '@/shared/payment/PaymentOptionsModal';
import { usePaymentContext } from '../payment-context';
import { SectionBox } from './SectionBox';

/** The amount for the chosen method, and what decides who may split it. */
function useOffer() {
  const { total, wallet, isWalletToggleEnabled, isInsured, isInsuranceInstant } = usePaymentContext();
  const isSuadi = !useIsInSaudiArabia();
  const offerFor = (isWalletUsed: boolean) => ({
    isInsuranceAppointment: isInsured,
    isInsuranceInstant,
    isSuadi,
    _total: isWalletUsed ? sumOf(total, -(wallet.data ?? 0)) : total,
  });
  return { offerFor, offer: offerFor(isWalletToggleEnabled) };
}

/** How the patient pays: from the wallet first, and the rest in a way of their choice. */
export function PaymentMethodSection() {
  const { total, paymentMethod, setPaymentMethod, loading, wallet } = usePaymentContext();
  const sheet = useSheet();
  const { offer } = useOffer();
  const hideTabby = computeHideTabby(offer);
  const hideTamara = computeHideTamara(offer);

  const isGone = (paymentMethod === 'tabby' && hideTabby) || (paymentMethod === 'tamara' && hideTamara);
  const replace = useEffectEvent(() => setPaymentMethod(standardMethod()));
  useEffect(() => {
    if (isGone) replace();
  }, [isGone]);

  if (total === 0) return null;
  // What the bank's page will ask for.
  const isSplit = offer._total > 0 && offer._total < total;
  return (
    <SectionBox>
      <Row alignItems="center" style={styles.row}>
        <Row {...readAsOne} alignItems="center" style={styles.source}>
          <AppText look="text">{strings.payWithWallet}</AppText>
          <View style={styles.balance}>
            {wallet.isLoading ? (
              <AppSpinner size={20} />
            ) : (
              <Amount
                look="text"
                variant="BlueBase"
              >{`(${wallet.data === undefined ? '–' : amountText(wallet.data)})`}</Amount>
            )}
          </View>
        </Row>
        <Toggle />
      </Row>
      <VariantView borderVariant="Gray03" style={styles.ruled}>
        <MethodRow
          method={paymentMethod}
          note={isSplit ? `${strings.forTheRest} ${amountText(offer._total)} ${strings.ryal}` : undefined}
          onPress={() => {
            if (!loading) sheet.open();
          }}
        >
          {isSplit ? (
            <Row alignItems="center" style={styles.rest}>
              <AppText look="note" variant="GrayBase">
                {strings.forTheRest}
              </AppText>
              <Amount look="note">{offer._total}</Amount>
            </Row>
          ) : null}
        </MethodRow>
      </VariantView>
      <PaymentOptionsModal state={sheet} {...{ paymentMethod, setPaymentMethod, hideTabby, hideTamara }} />
    </SectionBox>
  );
}

/** Lets the wallet pay first. An empty one has nothing to give. */
function Toggle() {
  const {
    wallet,
    isWalletToggleEnabled,
    setIsWalletToggleEnabled,
    paymentMethod,
    setPaymentMethod,
    loading,
  } = usePaymentContext();
  const { offerFor } = useOffer();
  const toggle = (isOn: boolean) => {
    if (!wallet.data) return;
    vibrate();
    setIsWalletToggleEnabled(isOn);
    if (isOn && isDroppedForWallet(paymentMethod, offerFor(true))) setPaymentMethod(standardMethod());
  };
  return (
    <ToggleSwitch
      label={strings.payWithWallet}
      isOn={isWalletToggleEnabled}
      isDisabled={!wallet.data || loading}
      onToggle={toggle}
    />
  );
}

type Offer = {
  isInsuranceAppointment: boolean;
  isInsuranceInstant: boolean;
  /** True for numbers from outside Saudi Arabia, whatever its name says: instalments need one from there. */
  isSuadi: boolean;
  /** What the chosen method has to pay, once the wallet has paid its part. */
  _total: number;
};

const isOutOfReach = ({ isInsuranceAppointment, isInsuranceInstant, isSuadi }: Offer) =>
  isInsuranceAppointment || isInsuranceInstant || isSuadi;

export const computeHideTabby = (offer: Offer) => isOutOfReach(offer) || offer._total < 75;

export const computeHideTamara = (offer: Offer) =>
  isOutOfReach(offer) || offer._total < 100 || offer._total > 2500;

/** Whether the method goes when the wallet begins to pay a part. With Tamara, a large rest then isn't split any more. */
export const isDroppedForWallet = (method: PaymentMethodValue, offer: Offer) =>
  offer._total > 0 &&
  ((method === 'tabby' && (offer.isSuadi || offer._total < 75)) ||
    (method === 'tamara' && (offer.isSuadi || offer._total < 100 || offer._total > 2000)));

/** What takes the place of instalments that are no longer offered. */
const standardMethod = (): PaymentMethodValue => (IsIos ? 'wallet' : 'card');

const styles = StyleSheet.create({
  row: { minHeight: tall.row, gap: across.close },
  source: { flex: 1, gap: across.close },
  balance: { flex: 1, flexDirection: 'row' },
  ruled: { borderTopWidth: 1 },
  rest: { gap: across.close },
});
