import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useAppSelector } from '@/foundation/store';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';
import { PaymentTopUpAmountForm } from './PaymentTopUpAmountForm';
import { type TopUp } from './sent-top-ups';
import { TopUpPaymentLinkModal } from './TopUpPaymentLinkModal';
import { useTopUp } from './use-top-up';

interface TopUpWalletHOCProps {
  /** Receives how far the details are open, for the page behind them. */
  translateYModal: SharedValue<number>;
}

/** The form, the bank's page, and what came of the payment. */
export function TopUpWalletHOC({ translateYModal }: TopUpWalletHOCProps) {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [paymentMethod, setPaymentMethod] = useState<TopUp['paymentMethod']>(IsIos ? 'wallet' : 'card');
  const [isRead, setIsRead] = useState(false);
  const topUp = useTopUp();
  const { paymentLink, error, topupInfo, isLoading, isBankAsked } = topUp;

  const page = useShownSheet(Boolean(paymentLink || error), () =>
    error ? topUp.closeError() : void topUp.closePage(false),
  );
  const details = useShownSheet(Boolean(topupInfo) && !page.visible && !isRead, () => setIsRead(true));
  const isIdle = !isLoading && !page.visible && !topupInfo;
  const isOffline = isIdle && !isConnected;
  return (
    <>
      <AppStatusBar barStyle={details.show ? 'light-content' : 'dark-content'} translucent />
      {isOffline ? <NoInternet /> : null}
      {/* What was typed is still there when the connection comes back. */}
      <View style={isOffline ? styles.hidden : styles.form}>
        <PaymentTopUpAmountForm
          onTopUp={({ amount }) => topUp.onTopUp({ amount: Number(amount), paymentMethod })}
          {...{ paymentMethod, setPaymentMethod, isLoading, isBankAsked }}
        />
      </View>
      <TopUpPaymentLinkModal
        state={page}
        {...{ paymentLink, error }}
        onCancel={() => void topUp.closePage(true)}
      />
      {details.visible && topupInfo ? (
        <WalletPaymentInfoModal {...details} {...{ translateYModal, topupInfo }} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ form: { flex: 1 }, hidden: { display: 'none' } });
