import { strings } from '@/foundation/strings';
import { getAppointmentById } from '@/server/appointments';
import { readWalletTransaction, type Refusal, sentPayments } from '@/server/payments';
import { completePurchase, isSession, notConfirmed, type Receipt, refreshAfter } from './complete';
import { SENT_PURCHASES } from './kept-under';
import { tell, tellPaid } from './tell';

export const refusalText = (refusal: Refusal) =>
  refusal === 'failed' ? strings.paymentRefused : strings.insufficientFunds;

/** Purchases that were sent and aren't known to be paid. */
export const sentPurchases = sentPayments<Receipt>({
  storedAs: SENT_PURCHASES,
  node: 'wallet-transactions',
  read: readWalletTransaction,
  isBooked: async (receipt) => {
    if (!receipt.appointmentId || !isSession(receipt)) return false;
    const appointment = await getAppointmentById(receipt.appointmentId).catch(() => undefined);
    return appointment?.appointment_status === 'is-paid';
  },
  refresh: refreshAfter,
  onPaid: completePurchase,
  tell(outcome, receipt) {
    if (outcome === 'paid') return void tellPaid(receipt);
    void tell(strings.error, outcome === 'unknown' ? notConfirmed(receipt) : refusalText(outcome));
  },
});

export type SentPurchase = ReturnType<typeof sentPurchases.note>;

/**
 * Whether something is the same thing, as far as the patient is concerned: any session stands for another. What costs
 * nothing can't be paid twice, so it stands apart.
 */
export const isLike = (bought: Receipt) => (receipt: Receipt) =>
  !receipt.total === !bought.total &&
  (receipt.kind === bought.kind || (isSession(receipt) && isSession(bought)));
