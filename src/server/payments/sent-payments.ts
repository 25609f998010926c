import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { newUuid } from '@/platform/uuid';
import { asRecord } from '@/server/app-types';
import { checkPayment, followPayment, type PaymentState } from './follow-payment';
import { type KeptUnder } from './kept-under';

/**
 * A payment that left this device and isn't known to be paid. "sent": the server hasn't answered yet. "open": it may be
 * paid at any time. "over": refused or given up, as the patient knows; the bank may still change its mind.
 */
export type SentPayment<Receipt> = {
  id: string;
  patientId: string;
  sentAt: number;
  /** What has to be known when it is paid, perhaps after a restart. It stays on the device: no token, no names. */
  receipt: Receipt;
  /** Empty until the server has named it. */
  paymentId: string;
  state: 'sent' | 'open' | 'over';
};

export type Refusal = 'failed' | 'insufficient-funds';

type Rules<Receipt> = {
  storedAs: KeptUnder;
  /** The parent of the nodes that tell how these payments end, and what a value there says. */
  node: string;
  read: (value: unknown) => 'paid' | Refusal | undefined;
  /** Whether something else than the bank's word tells that it is paid, such as the session. It never fails. */
  isBooked?: (receipt: Receipt) => Promise<boolean>;
  /** Reads anew what a payment may have changed. */
  refresh: (receipt: Receipt) => void;
  /** Runs once for each payment, whoever hears of it first. */
  onPaid?: (receipt: Receipt) => void;
  /** Tells a patient who has left the screen that sent it. "unknown": the app was closed before the reply. */
  tell: (outcome: 'paid' | Refusal | 'unknown', receipt: Receipt) => void;
};

const DAY = 86_400_000;
/** No bank lets a payment be finished later than this. */
const LONGEST_PAYMENT = 3_600_000;
/** A connection that hangs keeps nobody waiting. */
const LONGEST_LOOK = 5000;
const BETWEEN_LOOKS = 1500;
/** Another tab may be about to hear from the server. */
const REPLY_MAY_COME = 10_000;

const pause = (time: number) => new Promise<undefined>((passed) => setTimeout(passed, time));

const patientId = () => store.getState().auth.user?.user?.id;

export const isRefusal = (state: unknown): state is Refusal =>
  state === 'failed' || state === 'insufficient-funds';

/** Keeps payments of one kind over a restart, follows each to its end, and lets nobody pay twice unasked. */
export function sentPayments<Receipt extends object>(rules: Rules<Receipt>) {
  const { storedAs, node, read, isBooked, refresh, onPaid, tell } = rules;
  type Sent = SentPayment<Receipt>;
  type IsMeant = (receipt: Receipt) => boolean;
  /** What the screen that sent a payment does once it is paid. */
  const endings = new Map<string, () => void>();

  /** Also those of a patient who has to sign in again: the server may still answer them. */
  function stored(): Sent[] {
    try {
      const kept = JSON.parse(storage.getString(storedAs) ?? '[]') as Sent[];
      return kept.filter(
        ({ sentAt, receipt }) => Date.now() - sentAt < DAY && Object.keys(asRecord(receipt)).length > 0,
      );
    } catch {
      return [];
    }
  }
  /** The patient's own. With `isMeant` only those. */
  const all = (isMeant: IsMeant = () => true) =>
    stored().filter((sent) => sent.patientId === patientId() && isMeant(sent.receipt));
  const keep = (payments: Sent[]) =>
    payments.length ? storage.set(storedAs, JSON.stringify(payments)) : storage.delete(storedAs);

  const change = (id: string, changes: Partial<Pick<Sent, 'paymentId' | 'state' | 'receipt'>>) =>
    keep(stored().map((sent) => (sent.id === id ? { ...sent, ...changes } : sent)));

  /** False when it was forgotten before, by another tab for instance. */
  function forget(id: string) {
    const payments = stored();
    const others = payments.filter((sent) => sent.id !== id);
    if (others.length === payments.length) return false;
    keep(others);
    return true;
  }

  function settle(sent: Sent) {
    if (sent.patientId !== patientId()) return;
    const isFirst = forget(sent.id);
    refresh(sent.receipt);
    if (isFirst) onPaid?.(sent.receipt);
    const end = endings.get(sent.id);
    endings.delete(sent.id);
    if (end) end();
    else if (isFirst) tell('paid', sent.receipt);
  }

  /** `onEnd` takes the place of telling that it is paid. */
  function follow(sent: Sent, onEnd?: () => void) {
    if (onEnd) endings.set(sent.id, onEnd);
    if (!isKey(sent.paymentId)) return;
    followPayment(sent.paymentId, {
      node,
      read,
      purchase: sent.id,
      onPaid: () => settle(sent),
      tell({ state }) {
        // Only a patient who still waits for it wants to hear of a refusal.
        if (!isRefusal(state) || all().find(({ id }) => id === sent.id)?.state !== 'open') return;
        change(sent.id, { state: 'over' });
        tell(state, sent.receipt);
      },
    });
  }

  /** How it stands now. The first "paid" counts. */
  const look = ({ paymentId, receipt }: Sent) =>
    new Promise<PaymentState | undefined>((done) => {
      const byBank = checkPayment(paymentId);
      const byBooking = isBooked?.(receipt).then((isPaid) => (isPaid ? 'paid' : undefined));
      for (const answer of [byBank, byBooking]) void answer?.then((state) => state === 'paid' && done(state));
      void Promise.all([byBank, byBooking]).then(([state]) => done(state));
      setTimeout(done, LONGEST_LOOK);
    });

  /** Looks until it is known what became of it, or the time is over. */
  async function outcomeOf(sent: Sent, within = 0): Promise<PaymentState | undefined> {
    if (!sent.paymentId && !isBooked) return undefined;
    const end = Date.now() + within;
    for (;;) {
      const state = await look(sent);
      if (state === 'paid') settle(sent);
      if (isRefusal(state)) change(sent.id, { state: 'over' });
      if (state === 'paid' || isRefusal(state) || Date.now() + BETWEEN_LOOKS > end) return state;
      await pause(BETWEEN_LOOKS);
    }
  }

  return {
    all,
    /** Call it before the request goes out: the page may be gone before the reply comes. */
    note(receipt: Receipt): Sent {
      const sent: Sent = {
        id: newUuid(),
        patientId: patientId() ?? '',
        sentAt: Date.now(),
        receipt,
        paymentId: '',
        state: 'sent',
      };
      keep([...stored(), sent]);
      return sent;
    },
    change,
    forget,
    settle,
    follow,
    outcomeOf,
    /** Asks about those that may still be paid by themselves, and gives what is left of them. */
    async findUnsettled(isMeant?: IsMeant): Promise<Sent[]> {
      const unsettled = () =>
        all(isMeant).filter(({ state, sentAt }) => state !== 'over' && Date.now() - sentAt < LONGEST_PAYMENT);
      await Promise.all(
        unsettled().map((sent) => {
          follow(sent);
          return outcomeOf(sent);
        }),
      );
      return unsettled();
    },
    /** After a start: what an earlier run has sent is followed on, and the patient hears how it ended. */
    resume() {
      const earlier = all();
      for (const sent of earlier) {
        follow(sent);
        if (isBooked) void outcomeOf(sent);
      }
      const isUnanswered = ({ id, state }: Sent) =>
        state === 'sent' && earlier.some((sent) => sent.id === id);
      if (!earlier.some(isUnanswered)) return;
      setTimeout(() => {
        for (const { id, receipt } of all().filter(isUnanswered)) {
          change(id, { state: 'open' });
          refresh(receipt);
          tell('unknown', receipt);
        }
      }, REPLY_MAY_COME);
    },
  };
}
