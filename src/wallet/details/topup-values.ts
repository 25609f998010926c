import { amountText } from '@/foundation/text';
import { asNumber, asRecord } from '@/server/app-types';
import { type WalletTransaction, WalletTransactionReason as Reason } from '@/server/wallet';

const { RESTORE, HALVIO_PLUS_SUBSCRIPTION_CANCEL, COURSE_CANCEL, APPOINTMENT_CANCEL } = Reason;
const { CARD_PAYMENT_REFUND, PATIENT_WALLET_TRANSFER } = Reason;

/** These the server names well enough by itself. */
const NAMED_BY_SERVER: (string | undefined)[] = [
  RESTORE,
  HALVIO_PLUS_SUBSCRIPTION_CANCEL,
  COURSE_CANCEL,
  APPOINTMENT_CANCEL,
  CARD_PAYMENT_REFUND,
  PATIENT_WALLET_TRANSFER,
];

/** What the details of a transaction depend on. */
export function getTopupValues({ reason, type, remaining, restorable, cashback }: WalletTransaction) {
  const { amount = cashback } = asRecord(cashback);
  return {
    isCashback: reason === Reason.CASHBACK,
    isTopup: reason === Reason.WALLET_TOP_UP,
    isAppointmentBooking: reason === Reason.APPOINTMENT_BOOKING,
    isDeposit: type === 'DEPOSIT',
    isWalletTransaction: type === 'wallet-transaction',
    /** Something is left of it that the patient can have back. Dates don't count. */
    isExpired: restorable && asNumber(remaining) > 0,
    cashbackValue: asNumber(amount) || undefined,
    isReasonExpired: reason === Reason.EXPIRED,
    isRestore: NAMED_BY_SERVER.includes(reason),
    isWalletTransfer: reason === PATIENT_WALLET_TRANSFER,
  };
}

/** The sum as it is shown; "" for none. Of what has expired only the rest can be had back. */
export function amountOf(transaction: WalletTransaction) {
  const amount = getTopupValues(transaction).isExpired ? transaction.remaining : transaction.amount;
  return amount ? amountText(amount) : '';
}
