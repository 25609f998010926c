import { tell } from '@/checkout';
import { strings } from '@/foundation/strings';
import { readWalletTransaction, type Refusal, sentPayments } from '@/server/payments';
import { refreshWallet } from '@/server/wallet';
import { SENT_TOP_UPS } from './kept-under';

/** "wallet" is Apple Pay, by the server's names. */
export type TopUp = { amount: number; paymentMethod: 'wallet' | 'card' };

export const notConfirmed = () => strings.paymentNotConfirmed(strings.yourTransactions);

export const refusalText = (refusal: Refusal) =>
  refusal === 'failed' ? strings.paymentFailedV2 : strings.INSUFFICIENT_FUNDSPayement;

export const tellPaid = () => tell(strings.paymentArrived, strings.findItIn(strings.yourTransactions));

/** Top-ups that were sent and aren't known to be paid. */
export const sentTopUps = sentPayments<TopUp>({
  storedAs: SENT_TOP_UPS,
  node: 'wallet-transactions',
  read: readWalletTransaction,
  refresh: () => void refreshWallet(),
  tell(outcome) {
    if (outcome === 'paid') return void tellPaid();
    void tell(strings.error, outcome === 'unknown' ? notConfirmed() : refusalText(outcome));
  },
});
