import { patientId, pause } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { newUuid } from '@/platform/uuid';
import { asRecord } from '@/server/app-types';
import { tell } from '@/server/notifications/tell';
import { checkPayment, followPayment, type PaymentStatus } from './follow-payment';
import { type KeptUnder } from './kept-under';

/**
 * A payment that left this device and isn't known to be paid. "sent": the server hasn't answered yet. "open":
 * it may be paid at any time. "over": it failed and the patient knows, but it may still be paid.
 */
export type SentPayment<Receipt> = {
  id: string;
  patientId: string;
  sentAt: number;
  /** What must be known when it is paid, perhaps after a restart. It is stored: no token, no names. */
  receipt: Receipt;
  /** Empty until the server has named it. */
  paymentId: string;
  /** The session that it pays for, once the server has named it. */
  appointmentId?: string;
  state: 'sent' | 'open' | 'over';
};

type Refusal = 'failed' | 'insufficient-funds';

type Words = Record<Refusal | 'paid' | 'late', string> & {
  /** Where the patient finds what was paid. */
  place: string;
  /** Like `late`, for a patient who closed the bank's page unpaid. If missing, nothing is said then. */
  lateAfterPage?: string;
};

type Rules<Receipt> = {
  storedAs: KeptUnder;
  /** The node whose children tell how these payments end, and how to read their values. */
  node: string;
  read: (value: unknown) => 'paid' | Refusal | undefined;
  /** Milliseconds until the patient hears that the bank takes its time. */
  usualTime?: number;
  /** Asks something else than the bank whether it is paid, such as the session. Must not reject. */
  isBooked?: (sent: SentPayment<Receipt>) => Promise<boolean>;
  /** Whether paying for both would be paying twice for the same thing. If missing, it always is. */
  isLike?: (one: Receipt, other: Receipt) => boolean;
  /** Reads again what a payment may have changed. */
  refresh: (receipt: Receipt) => void;
  /**
   * Called once for each payment, whether the reply, the bank or a restart says that it is paid. With the session that
   * it pays for, if the server has named one.
   */
  onPaid?: (receipt: Receipt, appointmentId?: string) => void;
  /** Texts in the current language. Missing ones are the same as for every payment. */
  words: (receipt: Receipt) => Partial<Words>;
};

/** `value` is what the payment's node holds, if the news came from there. */
type Ending = (value: unknown) => void;

const DAY = 86_400_000;
/** Milliseconds. No bank lets a patient finish a payment later than this. */
const LONGEST_PAYMENT = 3_600_000;
/** Milliseconds. If the connection hangs, the patient waits no longer than this. */
const LONGEST_LOOK = 5000;
const BETWEEN_LOOKS = 1500;
/** Milliseconds in which another tab may still get the server's reply. */
const REPLY_MAY_COME = 10_000;

export const isRefusal = (state: unknown): state is Refusal =>
  state === 'failed' || state === 'insufficient-funds';

export type SentPayments<Receipt extends object> = ReturnType<typeof sentPayments<Receipt>>;

/**
 * Keeps payments of one kind over a restart, and follows each to its end. `usePayment` pays with them. A new
 * kind needs a name in `kept-under.ts` and a line in `EarlierPayments`, which follows it after a start.
 */
export function sentPayments<Receipt extends object>(rules: Rules<Receipt>) {
  const { storedAs, node, read, usualTime, isBooked, isLike = () => true, refresh, onPaid } = rules;
  type Sent = SentPayment<Receipt>;
  /** What the screen that sent a payment does once it is paid. */
  const endings = new Map<string, Ending>();
  /** Payments that only a notice has reported: the patient may overlook it and pay for the same again. */
  let toldPaid: { at: number; patientId: string | undefined; receipt: Receipt }[] = [];

  function words(receipt: Receipt): Words & { notConfirmed: string } {
    const { place = strings.yourTransactions, ...own } = rules.words(receipt);
    const notConfirmed = strings.paymentNotConfirmed(place);
    return {
      place,
      notConfirmed,
      paid: strings.paymentArrived,
      failed: strings.paymentRefused,
      'insufficient-funds': strings.insufficientFunds,
      late: notConfirmed,
      ...own,
    };
  }

  /** For a patient who has left the screen. "notConfirmed" means that the app was closed before the reply. */
  function tellOutcome(outcome: 'paid' | Refusal | 'notConfirmed', receipt: Receipt) {
    const { place, ...texts } = words(receipt);
    if (outcome === 'paid') {
      toldPaid.push({ at: Date.now(), patientId: patientId(), receipt });
      return void tell(texts.paid, strings.findItIn(place));
    }
    void tell(strings.error, texts[outcome]);
  }

  /** Includes those of a patient who has to sign in again: the server may still answer them. */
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
  /** The payments of this patient. With `meant` only those for the same thing. */
  const all = (meant?: Receipt) =>
    stored().filter((sent) => sent.patientId === patientId() && (!meant || isLike(sent.receipt, meant)));
  const keep = (payments: Sent[]) =>
    payments.length ? storage.set(storedAs, JSON.stringify(payments)) : storage.delete(storedAs);

  const change = (id: string, changes: Partial<Pick<Sent, 'paymentId' | 'appointmentId' | 'state'>>) =>
    keep(stored().map((sent) => (sent.id === id ? { ...sent, ...changes } : sent)));

  /** False if it was forgotten before, for instance by another tab. */
  function forget(id: string) {
    const payments = stored();
    const others = payments.filter((sent) => sent.id !== id);
    if (others.length === payments.length) return false;
    keep(others);
    return true;
  }

  function settle(sent: Sent, value?: unknown) {
    if (sent.patientId !== patientId()) return;
    const isFirst = forget(sent.id);
    refresh(sent.receipt);
    if (isFirst) onPaid?.(sent.receipt, sent.appointmentId);
    const end = endings.get(sent.id);
    endings.delete(sent.id);
    if (end) end(value);
    else if (isFirst) tellOutcome('paid', sent.receipt);
  }

  /** If `onEnd` is given, it is called instead of telling the patient that it is paid. */
  function follow(sent: Sent, onEnd?: Ending) {
    if (onEnd) endings.set(sent.id, onEnd);
    if (!isKey(sent.paymentId)) return;
    followPayment(sent.paymentId, {
      node,
      read,
      usualTime,
      purchase: sent.id,
      onPaid: ({ value }) => settle(sent, value),
      tell({ state }) {
        // A refusal is only news for a patient who still waits for the payment.
        if (!isRefusal(state) || all().find(({ id }) => id === sent.id)?.state !== 'open') return;
        change(sent.id, { state: 'over' });
        tellOutcome(state, sent.receipt);
      },
    });
  }

  /** How it stands now: paid if the bank or the booking says so. Gives nothing if neither answers. */
  const look = (sent: Sent) =>
    new Promise<PaymentStatus | undefined>((done) => {
      const byBank = checkPayment(sent.paymentId);
      const byBooking = isBooked?.(sent).then((isPaid) => (isPaid ? 'paid' : 'waiting'));
      for (const answer of [byBank, byBooking]) void answer?.then((state) => state === 'paid' && done(state));
      void Promise.all([byBank, byBooking]).then(([state, booking]) => done(state ?? booking));
      setTimeout(done, LONGEST_LOOK);
    });

  /** Asks again until the outcome is known or the time is over. */
  async function outcomeOf(sent: Sent, within = 0): Promise<PaymentStatus | undefined> {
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
    words,
    tellOutcome,
    refresh,
    all,
    /** To be called before the request is sent: the page may be gone before the reply comes. */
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
    /** Whether a notice has said since then that something like this is paid. Each notice counts once. */
    takeToldPaid(since: number, meant: Receipt) {
      const isMeant = (one: (typeof toldPaid)[number]) =>
        one.at >= since && one.patientId === patientId() && isLike(one.receipt, meant);
      const isTold = toldPaid.some(isMeant);
      toldPaid = toldPaid.filter((one) => !isMeant(one));
      return isTold;
    },
    /** Asks about payments that may still be paid by themselves, and gives those that remain open. */
    async findUnsettled(meant: Receipt): Promise<Sent[]> {
      const unsettled = () =>
        all(meant).filter(({ state, sentAt }) => state !== 'over' && Date.now() - sentAt < LONGEST_PAYMENT);
      await Promise.all(
        unsettled().map((sent) => {
          follow(sent);
          return outcomeOf(sent);
        }),
      );
      return unsettled();
    },
    /** For a start: follows the payments of earlier runs further. The patient hears how they end. */
    resume() {
      const earlier = all();
      for (const sent of earlier) {
        follow(sent);
        // What was bought may be there because the patient has paid in another way since.
        if (isBooked && sent.state !== 'over') void outcomeOf(sent);
      }
      const isUnanswered = ({ id, state }: Sent) =>
        state === 'sent' && earlier.some((sent) => sent.id === id);
      if (!earlier.some(isUnanswered)) return;
      setTimeout(() => {
        for (const { id, receipt } of all().filter(isUnanswered)) {
          change(id, { state: 'open' });
          refresh(receipt);
          tellOutcome('notConfirmed', receipt);
        }
      }, REPLY_MAY_COME);
    },
  };
}
