import {
  asFlag,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';

/** Fields that the server leaves out stay out: a missing date never stands for a moment. */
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
  maxEarningThreshold: number;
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

export type PaymentRecord = Fields & { id: string };

export type GiftTransfer = Fields & {
  paymentMethod: 'APPLE_PAY' | 'CREDIT' | 'WALLET';
  receiverPhone: string;
  countryCode: string;
  amount: number | string;
  hidePatientName: boolean;
};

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
    maxEarningThreshold: asNumber(offer.maxEarningThreshold),
    lifetimeExpirationMS: asNumber(offer.lifetimeExpirationMS),
  };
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
  return { ...payment, id: asText(payment.id) };
}
