import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { newUuid } from '@/platform/uuid';
import { asRecord } from '@/server/app-types';
import { isSession, type Receipt } from './complete';
import { SENT_PURCHASES } from './kept-under';

/**
 * A purchase that left this device and isn't known to be paid. "sent": the server hasn't answered yet. "open": it may be
 * paid at any time. "over": refused or given up, as the patient knows; the bank may still change its mind.
 */
export type SentPurchase = {
  id: string;
  patientId: string;
  sentAt: number;
  receipt: Receipt;
  /** Both empty until the server has named them. */
  paymentId: string;
  appointmentId: string;
  state: 'sent' | 'open' | 'over';
};

const DAY = 86_400_000;
/** No bank lets a payment be finished later than this. */
const LONGEST_PAYMENT = 3_600_000;

const patientId = () => store.getState().auth.user?.user?.id;

/** What comes for somebody who has signed out is nobody's business any more. */
export const isPatient = (id: string | undefined) => patientId() === id;

export function sentPurchases(): SentPurchase[] {
  try {
    const kept = JSON.parse(storage.getString(SENT_PURCHASES) ?? '[]') as SentPurchase[];
    return kept.filter(
      (sent) => asRecord(sent.receipt).kind && isPatient(sent.patientId) && Date.now() - sent.sentAt < DAY,
    );
  } catch {
    return [];
  }
}

const keep = (purchases: SentPurchase[]) =>
  purchases.length ? storage.set(SENT_PURCHASES, JSON.stringify(purchases)) : storage.delete(SENT_PURCHASES);

/** Call it before the request goes out: the page may be gone before the reply comes. */
export function noteSent(receipt: Receipt): SentPurchase {
  const sent: SentPurchase = {
    id: newUuid(),
    patientId: patientId() ?? '',
    sentAt: Date.now(),
    receipt,
    paymentId: '',
    appointmentId: '',
    state: 'sent',
  };
  keep([...sentPurchases(), sent]);
  return sent;
}

export const changeSent = (id: string, changes: Partial<SentPurchase>) =>
  keep(sentPurchases().map((sent) => (sent.id === id ? { ...sent, ...changes } : sent)));

/** False when it was forgotten before, by another tab for instance. */
export function forgetSent(id: string): boolean {
  const purchases = sentPurchases();
  const others = purchases.filter((sent) => sent.id !== id);
  if (others.length === purchases.length) return false;
  keep(others);
  return true;
}

type Priced = Pick<Receipt, 'kind' | 'total'>;

/**
 * Purchases of the same thing, as far as the patient is concerned: any session stands for another. What costs nothing
 * can't be paid twice, so it stands apart.
 */
export const sentLike = ({ kind, total }: Priced) =>
  sentPurchases().filter(
    ({ receipt }) =>
      !receipt.total === !total && (receipt.kind === kind || (isSession(receipt) && isSession({ kind }))),
  );

/** Those that may still be paid by themselves, and would then be paid twice. */
export const unsettledLike = (bought: Priced) =>
  sentLike(bought).filter(({ state, sentAt }) => state !== 'over' && Date.now() - sentAt < LONGEST_PAYMENT);
