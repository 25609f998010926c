/*
 * Seeds wallets and payments, and makes transactions that are added later. The kinds table
 * supplies type, reason and text to both entry, for records at a chosen day, and newTransaction,
 * for records of this moment. walletOf and paymentsOf link their records to the patient's
 * appointments, so both read that data set first. Dates are counted from the time of the run,
 * which keeps the seed equally fresh on each start.
 */
import { defineData, idOf, newId, text, type Data, type Text } from '../records';
import appointmentsData, { statusOf } from './appointments';
import { personId } from './people';
import { PATIENT_ID } from './server';

export type Transaction = {
  _id: string;
  patient: string;
  type: 'DEPOSIT' | 'WITHDRAW';
  reason: string;
  reasonText: Text;
  /** In riyals. The totals count withdrawals as negative. */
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
/**
 * Negative days lie in the past, and fractions work: -1.01 puts the cashback about 14 minutes
 * before the top-up at -1.
 */
const at = (days: number) => new Date(Date.now() + days * DAY).toISOString();

type Kind = Pick<Transaction, 'type' | 'reason' | 'reasonText'> & Partial<Transaction>;
/**
 * `satisfies` checks the entries against Kind but keeps their exact keys, from which
 * TransactionKind is derived. A new kind therefore only needs an entry here.
 */
const kinds = {
  topUp: {
    type: 'DEPOSIT',
    reason: 'WALLET_TOP_UP',
    reasonText: text('شحن المحفظة', 'Wallet top-up'),
    paymentMethod: 'CARD',
  },
  cashback: { type: 'DEPOSIT', reason: 'CASHBACK', reasonText: text('كاش باك', 'Cashback') },
  booking: {
    type: 'WITHDRAW',
    reason: 'APPOINTMENT_BOOKING',
    reasonText: text('حجز جلسة', 'Session booking'),
  },
  event: { type: 'WITHDRAW', reason: 'EVENT_BOOKING', reasonText: text('حجز لقاء', 'Event booking') },
  course: { type: 'WITHDRAW', reason: 'COURSE_SUBSCRIPTION', reasonText: text('دورة', 'Course') },
  plus: {
    type: 'WITHDRAW',
    reason: 'HALVIO_PLUS_SUBSCRIPTION',
    reasonText: text('اشتراك هالفيو بلس', 'Halvio Plus'),
  },
  laboratory: {
    type: 'WITHDRAW',
    reason: 'ZIRIDU_ORDER',
    reasonText: text('تحاليل مخبرية', 'Laboratory tests'),
  },
  gift: {
    type: 'DEPOSIT',
    reason: 'PATIENT_WALLET_TRANSFER',
    reasonText: text('هدية وصلتك', 'A gift for you'),
  },
  giftSent: {
    type: 'WITHDRAW',
    reason: 'PATIENT_WALLET_TRANSFER',
    reasonText: text('هدية لصديق', 'Gift to a friend'),
  },
  restored: {
    type: 'DEPOSIT',
    reason: 'RESTORE',
    reasonText: text('استرجاع رصيد منتهٍ', 'Restored balance'),
  },
  refund: {
    type: 'DEPOSIT',
    reason: 'APPOINTMENT_CANCEL',
    reasonText: text('استرداد قيمة جلسة ملغاة', 'Refund of a cancelled session'),
    refund: true,
    refundPercentage: 100,
  },
  plusCancelled: {
    type: 'DEPOSIT',
    reason: 'HALVIO_PLUS_SUBSCRIPTION_CANCEL',
    reasonText: text('استرداد اشتراك هالفيو بلس', 'Refund of Halvio Plus'),
  },
  expired: { type: 'WITHDRAW', reason: 'EXPIRED', reasonText: text('انتهاء صلاحية رصيد', 'Expired balance') },
} satisfies Record<string, Kind>;

export type TransactionKind = keyof typeof kinds;

/** A movement of money that happens now. */
export const newTransaction = (kind: TransactionKind, patient: string, more: Partial<Transaction>) =>
  ({
    _id: newId(),
    patient,
    amount: 0,
    remaining: 0,
    createdAt: new Date().toISOString(),
    ...kinds[kind],
    ...more,
  }) as Transaction;

/**
 * The id is made from days alone, so two entries for the same day would ask idOf for the same id
 * unless one brings its own `_id`. Since more is spread last, it wins over the kind: APPLE_PAY
 * replaces the CARD of a top-up.
 */
const entry = (kind: TransactionKind, days: number, amount: number, more: Partial<Transaction> = {}) =>
  ({
    _id: idOf('wallet transaction', days),
    patient: PATIENT_ID,
    amount,
    remaining: 0,
    createdAt: at(days),
    ...kinds[kind],
    ...more,
  }) as Transaction;

/**
 * Amounts are stored as positive numbers and the type gives the sign: a booking of 155 counts as
 * -155, a top-up of 200 as 200.
 */
export const signed = ({ type, amount }: Transaction) => (type === 'WITHDRAW' ? -amount : amount);

function walletOf(data: Data) {
  const { appointments } = data(appointmentsData);
  // Chosen by patient and consultant; no payment is looked at here.
  const paid = appointments.filter(({ patient, consultant }) => patient === PATIENT_ID && consultant);
  // The index wraps around, so few appointments serve many entries: with 5 of them, session(7)
  // gives the third. With none, the remainder is NaN and reading `_id` throws. The parameter hides
  // the date helper of the same name.
  const session = (at: number) => ({ appointment: paid[at % paid.length]!._id });
  // Without a cancelled appointment, the refund points to the first one.
  const cancelled = paid.find(({ outcome }) => outcome === 'cancelled') ?? paid[0]!;
  // The figures balance. The signed amounts add up to 185, which is what remains of the deposits
  // that are still valid: 134.5 + 20 + 30.5. The 45 left on the expired top-up is taken out by the
  // expired entry, and the 14 generated entries add 7 × 150 - 7 × 140 = 70. Whoever changes one
  // amount has to adjust another. The order here doesn't matter, because ISO texts sort by date
  // and the last step puts the newest first.
  return [
    entry('topUp', -1, 200, { remaining: 134.5, expiresAt: at(89), cashback: { amount: 20 } }),
    entry('cashback', -1.01, 20, { remaining: 20, cashbackExpiresAt: at(29), expiresAt: at(29) }),
    entry('booking', -6, 155, session(0)),
    entry('refund', -9, 155, { remaining: 30.5, expiresAt: at(80), appointment: cancelled._id }),
    // An expired amount can be restored as far as it wasn't spent.
    entry('expired', -12, 45),
    entry('topUp', -18, 100, {
      restorable: true,
      remaining: 45,
      expiresAt: at(-12),
      paymentMethod: 'APPLE_PAY',
    }),
    entry('event', -20, 60),
    entry('cashback', -51, 12.5, { cashbackExpiresAt: at(-20), expiresAt: at(-20) }),
    entry('giftSent', -22, 50),
    entry('gift', -23, 37.5),
    entry('plus', -24, 149),
    entry('plusCancelled', -25, 149),
    entry('course', -26, 100),
    ...Array.from({ length: 14 }, (_, index) =>
      index % 2
        ? entry('booking', -30 - index * 4, 140, session(index))
        : entry('topUp', -30 - index * 4, 150),
    ),
  ].toSorted((one, other) => other.createdAt.localeCompare(one.createdAt));
}

/** What a patient has earned by inviting friends. */
export const REFERRAL = 40;

export type PaymentRecord = {
  id: string;
  patient: string;
  price: number;
  created_at: string;
  paymentMethod: string;
  title: Text;
  /** What the invoice is for. Some payments have none. */
  appointment?: string;
  /**
   * Stands in place of appointment when the payment was for Halvio Plus.
   */
  halvioPlusId?: string;
};

function paymentsOf(data: Data) {
  const sessions = data(appointmentsData).appointments.filter(({ patient }) => patient === PATIENT_ID);
  // At least one session must be completed, or the destructuring below fails on undefined.
  const over = sessions.filter((session) => statusOf(session) === 'completed');
  return Array.from({ length: 13 }, (_, index): PaymentRecord => {
    // True for 3, 7 and 11, so three of the 13 payments are subscriptions.
    const isPlus = index % 4 === 3;
    // Completed sessions are reused in turn if there are fewer than 13. A paid that is 0 or
    // missing becomes 155. Payment 4 gets neither of the two ids, because spreading false adds
    // nothing; it is the example without an invoice.
    const { _id: appointment, paid } = over[index % over.length]!;
    return {
      id: idOf('payment', index),
      patient: PATIENT_ID,
      price: isPlus ? 149 : paid || 155,
      created_at: at(-3 - index * 8),
      paymentMethod: index % 2 ? 'CARD' : 'APPLE_PAY',
      title: isPlus ? text('اشتراك هالفيو بلس', 'Halvio Plus') : text('جلسة نفسية', 'Session'),
      ...(isPlus ? { halvioPlusId: idOf('plus subscription', index) } : index !== 4 && { appointment }),
    };
  });
}

/**
 * The two extra top-ups follow the sorted wallet, so transactions as a whole isn't in date order.
 * Both use day -2 and need their own `_id` to stay apart.
 */
export default defineData((data: Data) => ({
  transactions: [
    ...walletOf(data),
    entry('topUp', -2, 600, {
      _id: idOf('wallet transaction', 'member'),
      patient: personId('member'),
      remaining: 600,
    }),
    entry('topUp', -2, 450, {
      _id: idOf('wallet transaction', 'later'),
      patient: personId('later'),
      remaining: 450,
    }),
  ],
  payments: paymentsOf(data),
  /** How much patients have spent of what they earned by invitations. */
  referralUsed: new Map<string, number>(),
  activeCashback: {
    type: 'PERCENTAGE',
    amount: 10,
    minEligibilityAmount: 100,
    maxEarningThreshold: 50,
    lifetimeExpirationMS: 30 * DAY,
  },
  promoCode: 'NOURA20',
}));
