import { useState } from 'react';
import { useHoldBack } from '@/foundation/navigation/hooks';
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
import { readTransaction, refreshWallet, useTopUpWallet, type WalletTransaction } from '@/server/wallet';
import { useGuestStep } from '@/shared/guest-step';

/** "wallet" is Apple Pay, by the server's names. */
export type TopUp = { amount: number; paymentMethod: 'wallet' | 'card' };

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

/** For the details. The bank's word may be no more than that it is paid. */
const transactionOf = ({ amount, paymentMethod }: TopUp, value: unknown) =>
  readTransaction({
    type: 'wallet-transaction',
    amount,
    paymentMethod: paymentMethod === 'card' ? 'CARD' : 'APPLE_PAY',
    ...asRecord(value),
  });

/** Brings money into the wallet. `topupInfo` is the money that has arrived. */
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
    /** A guest signs in first; what was pressed then goes on once. */
    onTopUp: useGuestStep((topUp: TopUp) => void pay(topUp)),
    topupInfo,
  };
}
