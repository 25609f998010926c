import { here } from '../addresses';
import { fail } from '../answers';
import { defineData, newId } from '../records';

export type Payment = { amount: number; onSettled: (isPaid: boolean) => void };

/** Payments that wait for the patient, or for the bank. */
export default defineData(() => {
  const waiting = new Map<string, Payment>();
  const find = (id: string) => waiting.get(id) ?? fail(404, { message: 'No such payment' });
  return {
    find,
    /** Gives what a purchase by card answers: `link` is the page that stands for the bank's. */
    begin(payment: Payment) {
      const paymentId = newId();
      waiting.set(paymentId, payment);
      return { paymentId, link: here(`server/payments/${paymentId}`) };
    },
    settle(id: string, isPaid: boolean) {
      const { onSettled } = find(id);
      waiting.delete(id);
      onSettled(isPaid);
    },
  };
});
