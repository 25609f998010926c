import { strings } from '@/foundation/strings';
import { amountText, formatDate, portionOf } from '@/foundation/text';
import { asMoment, localText } from '@/server/app-types';
import { type WalletTransaction } from '@/server/wallet';
import { amountOf, getTopupValues } from './topup-values';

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
  // Whoever has received a gift reads the same reason as whoever has sent it.
  if (is.isWalletTransfer && !isMoneyIn) {
    return val ? { template: strings.transferredToFriendWithVal, values: { val } } : undefined;
  }
  if (transaction.restoredAt) return { template: strings.checkBalance };
  if (is.isExpired) return { template: strings.getBalanceBack };
  if (is.isCashback && is.isDeposit) return { template: strings.congratulationsCashbackAddedSuccessfully };
  if (!val) return undefined;
  if (transaction.refund) return { template: strings.sessionValueRefundedAndAddedToWallet, values: { val } };
  // The server may know more that can be paid from the wallet than the app.
  if (!isMoneyIn) return { template: strings.payFromYourWalletWithVal, values: { val } };
  const cashback = is.cashbackValue;
  return cashback
    ? { template: strings.topupMadeWithInfo, values: { amount: val, cashback: String(cashback) } }
    : { template: strings.topupMadeWithInfo2, values: { amount: val } };
}

/** What the session cost, of which a part came back. */
export function refundOf(transaction: WalletTransaction): Sentence | undefined {
  const { refund, refundPercentage: percentage, amount } = transaction;
  if (!refund || !percentage || !amount) return undefined;
  // What has been spent of it since changes nothing about the session's price.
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

/** The details that there are, in their order. */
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
