import { defineData, idOf, text, type Data, type Text } from '../records';
import appointmentsData from './appointments';
import { PATIENT_ID } from './server';

export type Transaction = {
  _id: string;
  patient: string;
  type: 'DEPOSIT' | 'WITHDRAW';
  reason: string;
  reasonText: Text;
  /** Riyals; withdrawals are negative in the totals. */
  amount: number;
  remaining: number;
  createdAt: string;
  expiresAt?: string;
  cashbackExpiresAt?: string;
  restorable?: boolean;
  restoredAt?: string;
  cashback?: { amount: number };
  paymentMethod?: string;
  refund?: boolean;
  refundPercentage?: number;
  /** The session that was paid or refunded. */
  appointment?: string;
};

const DAY = 86_400_000;
const at = (days: number) => new Date(Date.now() + days * DAY).toISOString();

type Kind = Pick<Transaction, 'type' | 'reason' | 'reasonText'> & Partial<Transaction>;
const kinds = {
  topUp: {
    type: 'DEPOSIT',
    reason: 'WALLET_TOP_UP',
    reasonText: text('شحن المحفظة', 'Wallet top-up'),
    paymentMethod: 'CARD',
  },
  cashback: { type: 'DEPOSIT', reason: 'CASHBACK', reasonText: text('استرداد نقدي', 'Cashback') },
  booking: {
    type: 'WITHDRAW',
    reason: 'APPOINTMENT_BOOKING',
    reasonText: text('حجز جلسة', 'Session booking'),
  },
  event: { type: 'WITHDRAW', reason: 'EVENT_BOOKING', reasonText: text('حجز فعالية', 'Event booking') },
  refund: {
    type: 'DEPOSIT',
    reason: 'APPOINTMENT_CANCEL',
    reasonText: text('استرجاع قيمة جلسة ملغاة', 'Refund of a cancelled session'),
    refund: true,
    refundPercentage: 100,
  },
  expired: { type: 'WITHDRAW', reason: 'EXPIRED', reasonText: text('انتهاء صلاحية رصيد', 'Expired balance') },
} satisfies Record<string, Kind>;

const entry = (kind: keyof typeof kinds, days: number, amount: number, more: Partial<Transaction> = {}) =>
  ({
    _id: idOf('wallet transaction', days),
    patient: PATIENT_ID,
    amount,
    remaining: 0,
    createdAt: at(days),
    ...kinds[kind],
    ...more,
  }) as Transaction;

export const signed = ({ type, amount }: Transaction) => (type === 'WITHDRAW' ? -amount : amount);

function walletOf(data: Data) {
  const { appointments } = data(appointmentsData);
  const paid = appointments.filter(({ patient, consultant }) => patient === PATIENT_ID && consultant);
  const session = (at: number) => ({ appointment: paid[at % paid.length]!._id });
  const cancelled = paid.find(({ outcome }) => outcome === 'cancelled') ?? paid[0]!;
  return [
    entry('topUp', -1, 200, { remaining: 200, expiresAt: at(364), cashback: { amount: 20 } }),
    entry('cashback', -1.01, 20, { remaining: 20, cashbackExpiresAt: at(29), expiresAt: at(29) }),
    entry('booking', -6, 155, session(0)),
    entry('refund', -9, 155, { remaining: 30.5, expiresAt: at(80), appointment: cancelled._id }),
    // What can be had back is what remained.
    entry('expired', -12, 45, { restorable: true, remaining: 45, expiresAt: at(-12) }),
    entry('event', -20, 60),
    ...Array.from({ length: 14 }, (_, index) =>
      index % 2
        ? entry('booking', -30 - index * 4, 140, session(index))
        : entry('topUp', -30 - index * 4, 150),
    ),
  ];
}

export default defineData((data: Data) => ({
  transactions: walletOf(data),
  payments: Array.from({ length: 13 }, (_, index) => ({
    id: idOf('payment', index),
    patient: PATIENT_ID,
    price: 155 + (index % 3) * 45,
    created_at: at(-3 - index * 8),
    paymentMethod: index % 2 ? 'CARD' : 'APPLE_PAY',
    title: index % 4 === 3 ? text('اشتراك هالفيو بلس', 'Halvio Plus') : text('جلسة نفسية', 'Session'),
  })),
  activeCashback: {
    type: 'PERCENTAGE',
    amount: 10,
    minEligibilityAmount: 100,
    maxEarningThreshold: 50,
    lifetimeExpirationMS: 30 * DAY,
  },
  promoCode: 'NOURA20',
}));
