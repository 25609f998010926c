import { strings } from '@/foundation/strings';
import { amountText, formatDate, portionOf } from '@/foundation/text';
import { asMoment, localText, asNumber, asRecord } from '@/server/app-types';
import { type WalletTransaction, WalletTransactionReason as Reason } from '@/server/wallet';
/** A sentence for `RiyalText`. */
type Sentence = { template: string; values?: Record<string, string> };

export function titleOf(transaction: WalletTransaction): string {
  const is = getTopupValues(transaction);
  const named = localText(transaction.reasonText);
  if (is.isRestore) return named;
  if (transaction.restoredAt) return strings.topupReclaimed;
  if (is.isExpired || is.isReasonExpired) return strings.topupExpired;
  if (transaction.refund) return strings.refundedSuccessfully;
  if (is.isAppointmentBooking) return strings.appointmentHasBeenBookedSuccessfully.replace('!', '');
  if (is.isCashback && is.isDeposit) return strings.yourCashbackIsMade;
  if (is.isTopup || is.isWalletTransaction) return strings.topupMade;
  return named;
}

export function lineOf(transaction: WalletTransaction): Sentence | undefined {
  const is = getTopupValues(transaction);
  const val = amountOf(transaction);
  const isMoneyIn = is.isDeposit || is.isWalletTransaction;
  if (is.isReasonExpired) return undefined;
  // Gifts that were sent and gifts that were received have the same reason.
  if (is.isWalletTransfer && !isMoneyIn) {
    return val ? { template: strings.transferredToFriendWithVal, values: { val } } : undefined;
  }
  if (transaction.restoredAt) return { template: strings.checkBalance };
  if (is.isExpired) return { template: strings.getBalanceBack };
  if (is.isCashback && is.isDeposit) return { template: strings.congratulationsCashbackAddedSuccessfully };
  if (!val) return undefined;
  if (transaction.refund) return { template: strings.sessionValueRefundedAndAddedToWallet, values: { val } };
  // The server may know other things that the wallet pays for.
  if (!isMoneyIn) return { template: strings.payFromYourWalletWithVal, values: { val } };
  const cashback = is.cashbackValue;
  return cashback
    ? { template: strings.topupMadeWithInfo, values: { amount: val, cashback: String(cashback) } }
    : { template: strings.topupMadeWithInfo2, values: { amount: val } };
}

/** The price of the session of which a part came back. */
export function refundOf(transaction: WalletTransaction): Sentence | undefined {
  const { refund, refundPercentage: percentage, amount } = transaction;
  if (!refund || !percentage || !amount) return undefined;
  // Spending some of it since doesn't change the price of the session.
  const val = String(portionOf(amountText(amount), 100, percentage));
  return {
    template: strings.youveRefundedPercentageOfSessionAmount,
    values: { percentage: String(percentage), val },
  };
}

export type SessionOfTransaction = { uniqueID?: string; category?: string };

function methodOf({ refund, paymentMethod }: WalletTransaction) {
  if (refund) return strings.internalToWallet;
  if (!paymentMethod) return '';
  return paymentMethod === 'CARD' ? strings.creditCard : strings.applePay;
}

function dateOf(transaction: WalletTransaction) {
  const { restoredAt, cashbackExpiresAt, expiresAt, createdAt } = transaction;
  const end = restoredAt || cashbackExpiresAt || expiresAt;
  const moment = asMoment(end || (getTopupValues(transaction).isReasonExpired ? createdAt : undefined));
  return moment === undefined ? '' : formatDate(moment, 'DD MMM YYYY . h:mm a');
}

/** The details that this transaction has, in their order. */
export function rowsOf(transaction: WalletTransaction, session: SessionOfTransaction = {}) {
  const { isAppointmentBooking } = getTopupValues(transaction);
  const isOfSession = isAppointmentBooking || transaction.refund;
  const kinds: Record<string, string> = {
    Psychological: strings.psychologicalSession,
    'Family Consultant': strings.familySession,
  };
  return [
    { title: strings.sessionID, value: isOfSession && session.uniqueID },
    { title: strings.paymentMethod, value: methodOf(transaction) },
    { title: strings.consultationType2, value: isOfSession && kinds[session.category ?? ''] },
    {
      title: transaction.restoredAt ? strings.reclaimedAt : strings.validTo,
      value: dateOf(transaction),
    },
  ].flatMap(({ title, value }) => (value ? [{ title, value }] : []));
}

const { RESTORE, HALVIO_PLUS_SUBSCRIPTION_CANCEL, COURSE_CANCEL, APPOINTMENT_CANCEL } = Reason;
const { CARD_PAYMENT_REFUND, PATIENT_WALLET_TRANSFER } = Reason;

/** For these reasons the server's own name is good enough. */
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
    /** A part is left that the patient can get back. The dates don't matter. */
    isExpired: restorable && asNumber(remaining) > 0,
    cashbackValue: asNumber(amount) || undefined,
    isReasonExpired: reason === Reason.EXPIRED,
    isRestore: NAMED_BY_SERVER.includes(reason),
    isWalletTransfer: reason === PATIENT_WALLET_TRANSFER,
  };
}

/** The amount as it is shown, or "". Of an expired amount only the rest can be had back. */
export function amountOf(transaction: WalletTransaction) {
  const amount = getTopupValues(transaction).isExpired ? transaction.remaining : transaction.amount;
  return amount ? amountText(amount) : '';
}
