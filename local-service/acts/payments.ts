import { fail } from '../answers';
import paymentsData from '../data/payments';
import { rounded } from '../data/prices';
import walletData, { type TransactionKind } from '../data/wallet';
import { fields } from '../fields';
import { newId, type Text } from '../records';
import type { Service } from '../routing';
import { wallets } from './wallet';

/** Milliseconds. What is kept for a patient who is paying is free again after this time. */
const HOLD = 10 * 60_000;
/** Milliseconds. The device has confirmed the payment, and then the bank answers. */
const BANK = 3000;
const METHODS = ['card', 'wallet', 'tabby', 'tamara'];

type Bill = {
  patient: string;
  /** What the app has sent. */
  body: Record<string, unknown>;
  total: number;
  /** The name of the payment in the wallet. */
  kind: TransactionKind;
  /** The name of the payment in the list of payments. */
  title: Text;
  /** What the invoice is for. */
  invoice?: { appointment?: string; halvioPlusId?: string };
  onPaid: () => void;
  /** Reserves what this patient is buying. Returns a function that makes it free again. */
  hold?: () => () => void;
};

/** Takes money for purchases as the app asks: from the wallet, by card, device or instalments, or by two. */
export function till({ data, realtime, later }: Pick<Service, 'data' | 'realtime' | 'later'>) {
  const { begin, settle, isWaiting } = data(paymentsData);
  const { payments } = data(walletData);
  const wallet = wallets({ data });

  return function pay({ patient, body, total, kind, title, invoice, onPaid, hold }: Bill) {
    const { paymentMethod, completePayment } = fields(body, {
      paymentMethod: 'text',
      completePayment: 'text?',
    });
    const usesWallet = paymentMethod === 'halvioWallet';
    const fromWallet = usesWallet ? Math.max(0, Math.min(total, wallet.balanceOf(patient))) : 0;
    const rest = rounded(total - fromWallet);
    const method = usesWallet ? completePayment : paymentMethod;

    const finish = () => {
      const session = invoice?.appointment ? { appointment: invoice.appointment } : {};
      if (fromWallet) wallet.withdraw(kind, patient, fromWallet, session);
      if (total) {
        const created_at = new Date().toISOString();
        const how = method === 'wallet' ? 'APPLE_PAY' : rest ? 'CARD' : 'WALLET';
        payments.unshift({
          id: newId(),
          patient,
          price: total,
          created_at,
          paymentMethod: how,
          title,
          ...invoice,
        });
      }
      onPaid();
    };

    if (!rest) {
      finish();
      return { isPaid: true, link: total ? 'halvio Wallet' : 'free_promocode' };
    }
    if (!method) return fail(200, 'Insufficient funds');
    if (!METHODS.includes(method)) return fail(400, { error: `No such method: ${method}` });
    if (method === 'wallet') fields(body, { applePaymentToken: 'record' });

    const free = hold?.();
    const { paymentId, link } = begin({
      amount: rest,
      keepsTimeFor: hold && method !== 'wallet' ? patient : undefined,
      onSettled(outcome) {
        free?.();
        if (outcome === 'paid') finish();
        // Leaving the bank's page has no result yet, since the patient may come back and pay.
        if (outcome !== 'canceled') realtime.set(`wallet-transactions/${paymentId}`, VERDICTS[outcome]);
      },
    });
    realtime.set(`wallet-transactions/${paymentId}`, { status: 'PENDING' });
    later(HOLD, () => isWaiting(paymentId) && settle(paymentId, 'failed'));
    if (method === 'wallet') {
      later(BANK, () => isWaiting(paymentId) && settle(paymentId, 'paid'));
      return { isPaid: false, paymentId };
    }
    const instalments = { available_products: { installments: [{ web_url: link }] } };
    return { isPaid: false, paymentId, link, ...(method === 'tabby' && instalments) };
  };
}

const VERDICTS = {
  paid: { status: 'SUCCESS' },
  failed: { status: 'FAIL' },
  insufficient: { status: 'INSUFFICIENT_FUNDS' },
};
