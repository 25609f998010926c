import { report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { strings } from '@/foundation/strings';
import { tell } from '@/checkout';
import { type Refusal, sentPayments } from '@/server/payments';
import { readGiftCredit, refreshWallet } from '@/server/wallet';
import { SENT_GIFTS } from './kept-under';

/** Who gets the gift is nobody's business but the server's. */
type GiftReceipt = Parameters<typeof giftEvents.paid>[0];

export const refusalText = (refusal: Refusal) =>
  refusal === 'failed' ? strings.paymentRefused : strings.insufficientFunds;

export const notConfirmed = () => strings.paymentNotConfirmed(strings.yourTransactions);

const tellSent = () => tell(strings.giftSent, strings.findItIn(strings.yourTransactions));

/** Gifts that were sent and aren't known to be paid. */
export const sentGifts = sentPayments<GiftReceipt>({
  storedAs: SENT_GIFTS,
  node: 'patientWalletCredit',
  read: readGiftCredit,
  refresh: () => void refreshWallet(),
  onPaid: (receipt) => report(giftEvents.paid, receipt),
  tell(outcome) {
    if (outcome === 'paid') return void tellSent();
    void tell(strings.error, outcome === 'unknown' ? notConfirmed() : refusalText(outcome));
  },
});

export { tellSent };
