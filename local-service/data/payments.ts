import { here } from '../addresses';
import { fail } from '../answers';
import { defineData, newId } from '../records';

/** "canceled" by the patient, the others by the bank. */
export const OUTCOMES = ['paid', 'failed', 'insufficient', 'canceled'] as const;
export type Outcome = (typeof OUTCOMES)[number];

export type Payment = {
  amount: number;
  onSettled: (outcome: Outcome) => void;
  /** The patient for whom a time is reserved while the page is open. */
  keepsTimeFor?: string;
};

/** Payments that wait for the patient, or for the bank. */
export default defineData(() => {
  const waiting = new Map<string, Payment>();
  const find = (id: string) => waiting.get(id) ?? fail(404, { message: 'No such payment' });
  const settle = (id: string, outcome: Outcome) => {
    const { onSettled } = find(id);
    waiting.delete(id);
    onSettled(outcome);
  };
  return {
    find,
    settle,
    /** Makes the times of unpaid pages free again, so that the patient can book them. */
    endUnpaidBookings(patient: string) {
      for (const [id, { keepsTimeFor }] of waiting) if (keepsTimeFor === patient) settle(id, 'failed');
    },
    /** Starts a payment by card and gives the reply. `link` is the page that replaces the bank's. */
    begin(payment: Payment) {
      const paymentId = newId();
      waiting.set(paymentId, payment);
      return { paymentId, link: here(`server/payments/${paymentId}`) };
    },
    isWaiting: (id: string) => waiting.has(id),
  };
});
