import {
  asFlag,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';

/** Why money has moved. The server may add other reasons. */
export const WalletTransactionReason = {
  CASHBACK: 'CASHBACK',
  WALLET_TOP_UP: 'WALLET_TOP_UP',
  APPOINTMENT_BOOKING: 'APPOINTMENT_BOOKING',
  EVENT_BOOKING: 'EVENT_BOOKING',
  COURSE_SUBSCRIPTION: 'COURSE_SUBSCRIPTION',
  HALVIO_PLUS_SUBSCRIPTION: 'HALVIO_PLUS_SUBSCRIPTION',
  EXPIRED: 'EXPIRED',
  RESTORE: 'RESTORE',
  HALVIO_PLUS_SUBSCRIPTION_CANCEL: 'HALVIO_PLUS_SUBSCRIPTION_CANCEL',
  COURSE_CANCEL: 'COURSE_CANCEL',
  APPOINTMENT_CANCEL: 'APPOINTMENT_CANCEL',
  CARD_PAYMENT_REFUND: 'CARD_PAYMENT_REFUND',
  PATIENT_WALLET_TRANSFER: 'PATIENT_WALLET_TRANSFER',
} as const;

/** Fields that the server leaves out stay missing, so that a missing date never becomes a real one. */
export type WalletTransaction = Fields & {
  _id: string;
  type?: string;
  reason?: string;
  reasonText: LocalText;
  amount?: number;
  remaining?: number | string;
  restorable: boolean;
  restoredAt?: string;
  expiresAt?: string;
  cashbackExpiresAt?: string;
  createdAt?: string;
  cashback?: { amount?: number } | number;
  paymentMethod?: string;
  refund: boolean;
  refundPercentage?: number;
  appointment?: string;
};

export type CashbackOffer = {
  /** "PERCENTAGE" for a share of the top-up, otherwise a fixed amount. */
  type: string;
  amount: number;
  minEligibilityAmount: number;
  /** The most that one top-up earns. Not every offer has such a limit. */
  maxEarningThreshold?: number;
  /** Milliseconds for which the cashback can be spent. */
  lifetimeExpirationMS: number;
};

export type RedeemableCashback = {
  remaining: number;
  total: number;
  registrationCount: number;
  bookedCount: number;
};

export type GiftedPromoCode = { promocode?: string; amount?: number };

export type PaymentRecord = Fields & {
  id: string;
  title: LocalText;
  price?: number;
  created_at?: string | number;
  /** The session or membership that was paid for. Other payments have no invoice. */
  appointment?: string;
  halvioPlusId?: string;
};

export type GiftPaymentMethod = 'APPLE_PAY' | 'CREDIT' | 'WALLET';

export type GiftTransfer = Fields & {
  paymentMethod: GiftPaymentMethod;
  receiverPhone: string;
  countryCode: string;
  amount: number | string;
  hidePatientName: boolean;
  applePaymentToken?: Fields;
};

export type TopUpWalletRequest = {
  amount: number;
  /** "wallet" is Apple Pay. */
  paymentMethod: string;
  applePaymentToken?: Fields;
};

/** Reads a transaction from the lists, or from the node of a paid top-up, which may hold just `true`. */
export function readTransaction(value: unknown): WalletTransaction {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    reasonText: asLocalText(record.reasonText),
    restorable: asFlag(record.restorable),
    refund: asFlag(record.refund),
  };
}

export function readCashbackOffer(value: unknown): CashbackOffer | undefined {
  if (!value) return undefined;
  const offer = asRecord(value);
  return {
    type: asText(offer.type),
    amount: asNumber(offer.amount),
    minEligibilityAmount: asNumber(offer.minEligibilityAmount),
    maxEarningThreshold:
      offer.maxEarningThreshold == null ? undefined : asNumber(offer.maxEarningThreshold, Infinity),
    lifetimeExpirationMS: asNumber(offer.lifetimeExpirationMS),
  };
}

/** How the payment of a gift has ended, by the value of its node. Gives nothing while that is open. */
export function readGiftCredit(value: unknown) {
  const { paid } = asRecord(value);
  return typeof paid === 'boolean' ? (paid ? 'paid' : 'failed') : undefined;
}

export function readRedeemable(value: unknown): RedeemableCashback {
  const { remaining, total, registrationCount, bookedCount } = asRecord(value);
  return {
    remaining: asNumber(remaining),
    total: asNumber(total),
    registrationCount: asNumber(registrationCount),
    bookedCount: asNumber(bookedCount),
  };
}

export function readPayment(value: unknown): PaymentRecord {
  const payment = asRecord(value);
  const idOf = (record: unknown) => asText(record) || asText(asRecord(record)._id) || undefined;
  return {
    ...payment,
    id: asText(payment.id),
    title: asLocalText(payment.title),
    appointment: idOf(payment.appointment),
    halvioPlusId: idOf(payment.halvioPlusId),
  };
}
