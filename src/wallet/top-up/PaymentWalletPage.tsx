import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { recordedAs } from '@/foundation/analytics';
import { IsIos } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { useHoldBack } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { asRecord } from '@/server/app-types';
import {
  prepareApplePayData,
  readPurchase,
  readWalletTransaction,
  sentPayments,
  usePayment,
} from '@/server/payments';
import { SENT_TOP_UPS } from '@/server/payments/kept-under';
import { useReadAgain, useServerMutation } from '@/server/query';
import {
  activeCashBackKey,
  readTransaction,
  refreshWallet,
  topUpWalletApi,
  type WalletTransaction,
} from '@/server/wallet';
import { useGuestStep } from '@/shared/guest-step';
import { applePayIconV2 } from '@/shared/payment-marks/icons';
import { PaymentNews } from '@/shared/payment/PaymentNews';
import { MethodRow, PaymentOptionsModal } from '@/shared/payment/PaymentOptionsModal';
import { PaymentSheet, usePaymentSheet } from '@/shared/payment/PaymentSheet';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';
import { PaymentTopUpAmount, WalletPaymentDetails } from './PaymentTopUpAmount';

/** The server's names. "wallet" is Apple Pay. */
type TopUp = { amount: number; paymentMethod: 'wallet' | 'card' };

/** The patient puts money into the wallet here. */
export default function PaymentWalletPage() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const translateYModal = useSharedValue(0);
  // A patient who comes back after a while mustn't pay for a cashback that has ended.
  useReadAgain(activeCashBackKey());
  // During a call its bar lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <RecedingPage behind={translateYModal} style={[room, { paddingBottom: bottom }]}>
      <AppHeader title={strings.topUpHeader} hideBorder />
      <TopUpWalletHOC translateYModal={translateYModal} />
    </RecedingPage>
  );
}

interface TopUpWalletHOCProps {
  /** Receives how far the details are open, for the page behind them. */
  translateYModal: SharedValue<number>;
}

/** The form, the bank's page, and the result of the payment. */
function TopUpWalletHOC({ translateYModal }: TopUpWalletHOCProps) {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [paymentMethod, setPaymentMethod] = useState<TopUp['paymentMethod']>(IsIos ? 'wallet' : 'card');
  const [isRead, setIsRead] = useState(false);
  const { onTopUp, payment, topupInfo } = useTopUp();
  const page = usePaymentSheet(payment);

  const isTold = Boolean(topupInfo) && !page.visible && !isRead;
  const isOffline = !isConnected && !payment.isBusy && !page.visible && !topupInfo;
  return (
    <>
      <AppStatusBar barStyle={isTold ? 'light-content' : 'dark-content'} />
      {isOffline ? <NoInternet /> : null}
      {/* Only hidden without a connection, so that it keeps what was typed. */}
      <View style={isOffline ? styles.hidden : styles.form}>
        <PaymentTopUpAmountForm
          onTopUp={({ amount }) => onTopUp({ amount: Number(amount), paymentMethod })}
          {...{ paymentMethod, setPaymentMethod }}
          isLoading={payment.isBusy}
          isBankAsked={payment.isBankAsked}
        />
      </View>
      <PaymentSheet state={page} />
      <WalletPaymentInfoModal
        state={{ show: isTold, value: topupInfo, onClose: () => setIsRead(true) }}
        translateYModal={translateYModal}
      />
    </>
  );
}

/** Top-ups that were sent and aren't known to be paid. */
export const sentTopUps = sentPayments<TopUp>({
  storedAs: SENT_TOP_UPS,
  node: 'wallet-transactions',
  read: readWalletTransaction,
  refresh: () => void refreshWallet(),
  words: () => ({
    failed: strings.paymentFailedV2,
    'insufficient-funds': strings.INSUFFICIENT_FUNDSPayement,
    late: strings.paymentTimeExpired,
    lateAfterPage: strings.paymentTimeExpired,
  }),
});

const useTopUpWallet = () => useServerMutation({ mutationFn: topUpWalletApi });

/** The transaction for the details. The bank may only have said that it is paid. */
const transactionOf = ({ amount, paymentMethod }: TopUp, value: unknown) =>
  readTransaction({
    type: 'wallet-transaction',
    amount,
    paymentMethod: paymentMethod === 'card' ? 'CARD' : 'APPLE_PAY',
    ...asRecord(value),
  });

/** Pays money into the wallet. `topupInfo` is the money that has arrived. */
export function useTopUp() {
  const topUpWallet = useTopUpWallet();
  const payment = usePayment(sentTopUps);
  const [topupInfo, setTopupInfo] = useState<WalletTransaction>();
  useHoldBack(payment.isRunning && !topupInfo);

  const pay = (topUp: TopUp) =>
    payment.pay(() => ({
      receipt: topUp,
      askApplePay:
        topUp.paymentMethod === 'wallet' ? () => prepareApplePayData(0, topUp.amount, false) : undefined,
      send: async (applePaymentToken) =>
        readPurchase('order', await topUpWallet.mutateAsync({ ...topUp, applePaymentToken })),
      onPaid: (_outcome, value) => setTopupInfo(transactionOf(topUp, value)),
    }));
  return {
    payment,
    /** A guest signs in first. Then the press goes on once. */
    onTopUp: useGuestStep((topUp: TopUp) => void pay(topUp)),
    topupInfo,
  };
}

interface PaymentTopUpAmountFormProps {
  /** Called with the amount as it was typed. */
  onTopUp: (values: { amount: string }) => void;
  paymentMethod: TopUp['paymentMethod'];
  setPaymentMethod: (method: TopUp['paymentMethod']) => void;
  isLoading: boolean;
  isBankAsked: boolean;
}

/** Asks for the amount, and how it is paid. */
function PaymentTopUpAmountForm(props: PaymentTopUpAmountFormProps) {
  const { onTopUp, paymentMethod, setPaymentMethod, isLoading, isBankAsked } = props;
  const [amount, setAmount] = useState('100');
  const [isRefused, setIsRefused] = useState(false);
  // Apple Pay asks for at least one riyal, even for an amount of 0.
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
      <View style={styles.contents}>
        <PaymentTopUpAmount amount={amount} setAmount={setAmount} isRefused={isRefused && isMissing} />
        <WalletPaymentMethodSection {...{ paymentMethod, setPaymentMethod }} isDisabled={isLoading} />
        <WalletPaymentDetails amount={amount} />
      </View>
    </AppKeyboardAvoiding>
  );
}

interface WalletPaymentMethodSectionProps {
  paymentMethod: TopUp['paymentMethod'];
  setPaymentMethod: (method: TopUp['paymentMethod']) => void;
  isDisabled: boolean;
}

/** Money for the wallet is never paid in instalments. */
function WalletPaymentMethodSection(props: WalletPaymentMethodSectionProps) {
  const { paymentMethod, setPaymentMethod, isDisabled } = props;
  const sheet = useSheet();
  return (
    <VariantView borderVariant="Gray03" style={styles.method}>
      <MethodRow
        method={paymentMethod}
        onPress={() => {
          if (!isDisabled) sheet.open();
        }}
      />
      <PaymentOptionsModal
        state={sheet}
        paymentMethod={paymentMethod}
        setPaymentMethod={(method) => setPaymentMethod(method === 'wallet' ? 'wallet' : 'card')}
        hideTabby
        hideTamara
      />
    </VariantView>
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
  form: { flex: 1 },
  hidden: { display: 'none' },
  contents: { ...phoneWidth, gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.edge },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  method: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
  button: {
    height: tall.button,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  applePay: { backgroundColor: '#000000' },
});
