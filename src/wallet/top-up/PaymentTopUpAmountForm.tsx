import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentNews } from '@/checkout';
import { recordedAs } from '@/foundation/analytics';
import { across, corner, down, tall } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { applePayIconV2 } from '@/shared/payment-marks/icons';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { PaymentTopUpAmount } from './PaymentTopUpAmount';
import { type TopUp } from './sent-top-ups';
import { WalletPaymentDetails } from './WalletPaymentDetails';
import { WalletPaymentMethodSection } from './WalletPaymentMethodSection';

interface PaymentTopUpAmountFormProps {
  /** Receives the amount as it was typed. */
  onTopUp: (values: { amount: string }) => void;
  paymentMethod: TopUp['paymentMethod'];
  setPaymentMethod: (method: TopUp['paymentMethod']) => void;
  isLoading: boolean;
  isBankAsked: boolean;
}

/** How much, and how it is paid. */
export function PaymentTopUpAmountForm(props: PaymentTopUpAmountFormProps) {
  const { onTopUp, paymentMethod, setPaymentMethod, isLoading, isBankAsked } = props;
  const [amount, setAmount] = useState('100');
  const [isRefused, setIsRefused] = useState(false);
  // Apple Pay asks for a riyal at least, also for nothing.
  const isMissing = !amount || (paymentMethod === 'wallet' && Number(amount) === 0);
  const submit = () => {
    if (isLoading) return;
    setIsRefused(isMissing);
    if (!isMissing) onTopUp({ amount });
  };
  return (
    <AppKeyboardAvoiding
      // The first tap beside the field only ends the typing.
      scrollViewProps={{ keyboardShouldPersistTaps: 'never' }}
      childAfterScrolling={
        <View style={styles.footer}>
          <PaymentNews isRunning={isLoading} isBankAsked={isBankAsked} />
          <PaymentTopUpAction onPress={submit} {...{ isLoading, paymentMethod }} />
        </View>
      }
    >
      <View style={styles.form}>
        <PaymentTopUpAmount amount={amount} setAmount={setAmount} isRefused={isRefused && isMissing} />
        <WalletPaymentMethodSection {...{ paymentMethod, setPaymentMethod }} isDisabled={isLoading} />
        <WalletPaymentDetails amount={amount} />
      </View>
    </AppKeyboardAvoiding>
  );
}

interface PaymentTopUpActionProps {
  onPress: () => void;
  isLoading: boolean;
  paymentMethod: TopUp['paymentMethod'];
}

function PaymentTopUpAction({ onPress, isLoading, paymentMethod }: PaymentTopUpActionProps) {
  const isApplePay = paymentMethod === 'wallet';
  return (
    <Touchable
      {...recordedAs('Payment_Button_Clicked')}
      onPress={onPress}
      activeOpacity={0.7}
      aria-busy={isLoading}
      aria-label={isApplePay ? strings.payWithApplePayService : strings.topUp}
    >
      <VariantView variant="BlueBase" style={[styles.button, isApplePay && styles.applePay]}>
        {isLoading ? (
          <AppSpinner size={24} variant="WhiteBase" />
        ) : isApplePay ? (
          <AppIcon icon={applePayIconV2} size={56} />
        ) : (
          <AppText look="body" strong variant="WhiteBase">
            {strings.topUp}
          </AppText>
        )}
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  form: { ...phoneWidth, gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.edge },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  button: {
    height: tall.button,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  applePay: { backgroundColor: '#000000' },
});
