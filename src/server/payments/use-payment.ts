import { useEffect, useRef, useState } from 'react';
import { notePatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { showAlert } from '@/platform/alert';
import { type Fields } from '@/server/app-types';
import { errorText } from '@/server/failures';
import { tell } from '@/server/notifications/tell';
import { type prepareApplePayData } from './apple-pay';
import { checkPayment, useFollowedPayment } from './follow-payment';
import { PurchaseFailure, type PaymentOutcome } from './post-payment';
import { isRefusal, type SentPayment, type SentPayments } from './sent-payments';

/** What is paid, as it was when the patient pressed. */
export type Order<Receipt> = {
  receipt: Receipt;
  /** Opens the phone's sheet, if the patient has chosen Apple Pay. */
  askApplePay?: () => ReturnType<typeof prepareApplePayData>;
  /** Sends the request, once, and reads the reply. */
  send: (applePaymentToken?: Fields) => Promise<PaymentOutcome>;
  /** Asks whether the server has done it after all. Called when the reply got lost. */
  isDone?: () => Promise<boolean>;
  /** Called when it is paid and the patient is still here. `value` is the bank's word, if that was needed. */
  onPaid: (outcome: PaymentOutcome, value: unknown) => void;
};

type Open<Receipt> = {
  sent: SentPayment<Receipt>;
  /** The bank's page. Empty if there is none, or the patient has closed it. */
  link: string;
  isPageClosed?: boolean;
};

type MaybeLater<Value> = Value | Promise<Value>;

type Problem = {
  failure: unknown;
  /** The money may be gone, so it would be wrong to try again. */
  isUncertain?: boolean;
};

/** Milliseconds. Banks confirm within moments, so a patient who closes the payment page waits no longer. */
const PATIENCE = 6000;

/** The part that is needed to show a payment, whatever is paid. */
export type Payment = Omit<ReturnType<typeof usePayment>, 'pay'>;

/**
 * Pays on the screen that calls it, and follows each payment to its end: paid, on the bank's page, refused, or unknown.
 * One payment runs at a time; one that was sent before and may still go through is asked about first. A patient who has
 * left the screen hears by a notice how it ended.
 *
 * What the payment screen sells, such as memberships, laboratory orders, courses and events, needs nothing of this:
 * `navigate('payment-screen', …)` with a purchase of `@/shared/purchase`. A new kind of purchase gets its request in
 * `src/checkout/purchase/request-of.ts`, and the screen that it ends on in `use-purchase.ts` beside it.
 *
 * What is paid on a screen of its own, as money for the wallet is, needs
 *
 *   const sentOrders = sentPayments<Receipt>({ … });        what is kept, where the bank tells, what the patient reads
 *   const payment = usePayment(sentOrders);
 *   payment.pay(() => ({ receipt, send, onPaid }));
 *   <PaymentSheet state={usePaymentSheet(payment)} />       the bank's page, or why nothing was paid
 *
 * `isOneThing`: all that the screen pays for is the same thing, so that the first payment to arrive ends it.
 */
export function usePayment<Receipt extends object>(
  payments: SentPayments<Receipt>,
  { isOneThing = false } = {},
) {
  type Sent = SentPayment<Receipt>;
  const isRunning = useLocked('purchase');
  const [isAsking, setIsAsking] = useState(false);
  const [problem, setProblem] = useState<Problem>();
  const [open, setOpen] = useState<Open<Receipt>>();
  const state = useFollowedPayment(open?.sent.paymentId || undefined)?.state;

  // A second press can come before the first one's outcome is drawn.
  const latest = useRef<Open<Receipt>>(undefined);
  const isPaid = useRef(false);
  const isLeft = useRef(false);
  const openedAt = useRef(0);
  useEffect(() => {
    isLeft.current = false;
    openedAt.current = Date.now();
    return () => {
      isLeft.current = true;
    };
  }, []);
  const isOver = () => isPaid.current || isLeft.current;

  function show(next: Open<Receipt> | undefined) {
    latest.current = next;
    setOpen(next);
  }

  /** Takes a failure, or a sentence for the patient. */
  function fail(failure: unknown, isUncertain = false) {
    if (!isLeft.current) return setProblem({ failure, isUncertain });
    void tell(strings.error, textOf(failure));
  }

  function finish(order: Order<Receipt>, sent: Sent, outcome: PaymentOutcome, value: unknown) {
    // Several payments may run, against the app's advice. If another one is paid, the bank's page stays.
    const inHand = latest.current?.isPageClosed ? undefined : latest.current?.sent;
    const isOther = !isOneThing && inHand && inHand.id !== sent.id;
    if (isOver() || isOther) return payments.tellOutcome('paid', sent.receipt);
    isPaid.current = true;
    setProblem(undefined);
    show(undefined);
    order.onPaid(outcome, value);
  }

  function goOn(order: Order<Receipt>, noted: Sent, outcome: PaymentOutcome) {
    if (outcome.state === 'refused') {
      payments.forget(noted.id);
      return fail(outcome.message);
    }
    const named = 'paymentId' in outcome ? outcome.paymentId : '';
    const paymentId = isKey(named) ? named : '';
    const answer = { paymentId, appointmentId: outcome.appointmentId, state: 'open' } as const;
    const sent = { ...noted, ...answer };
    payments.change(sent.id, answer);
    payments.follow(sent, (value) => finish(order, sent, outcome, value));
    if (outcome.state === 'paid') return payments.settle(sent);
    const link = outcome.state === 'page' ? outcome.link : '';
    if (link && isLeft.current) {
      // The patient has left, so the page can't be shown and nothing can be paid on it.
      payments.change(sent.id, { state: 'over' });
      return fail(strings.paymentNotBegun);
    }
    show({ sent, link });
    if (!link && !paymentId) fail(payments.words(sent.receipt).notConfirmed, true);
  }

  async function send(order: Order<Receipt>) {
    const isSamePatient = notePatient();
    let applePay: Awaited<ReturnType<typeof prepareApplePayData>>;
    let sent: Sent | undefined;
    let isAnswered = false;
    try {
      if (order.askApplePay) {
        applePay = await order.askApplePay();
        if (!applePay || !isSamePatient()) return;
      }
      sent = payments.note(order.receipt);
      show({ sent, link: '' });
      const outcome = await order.send(applePay?.applePaymentToken);
      isAnswered = true;
      await applePay?.finish(outcome.state !== 'refused');
      if (!isSamePatient()) return;
      payments.refresh(order.receipt);
      goOn(order, sent, outcome);
    } catch (failure) {
      // Once the server has replied, a failure in the app says nothing about the money.
      const isUncertain = isAnswered || (failure instanceof PurchaseFailure && failure.isUncertain);
      await applePay?.finish(isUncertain);
      if (!isSamePatient()) return;
      // After a refusal too: the wallet may be spent, and the next press would be refused again.
      payments.refresh(order.receipt);
      if (!sent || !isUncertain) {
        if (sent) payments.forget(sent.id);
        return fail(failure);
      }
      payments.change(sent.id, { state: 'open' });
      if (await order.isDone?.()) {
        const done = sent;
        payments.follow(done, (value) => finish(order, done, { state: 'paid' }, value));
        return payments.settle(done);
      }
      fail(payments.words(order.receipt).notConfirmed, true);
    }
  }

  /**
   * Whether no earlier payment can still go through beside this order. First the bank is asked, then the
   * patient, who may want to pay all the same. `payAgain` gets the earlier payments.
   */
  async function isAlone(
    { receipt }: Order<Receipt>,
    known: Sent[] | undefined,
    payAgain: (known: Sent[]) => void,
  ) {
    const isSamePatient = notePatient();
    const before = known ?? payments.all(receipt);
    setIsAsking(before.some((sent) => sent.state !== 'over'));
    const unsettled = await payments.findUnsettled(receipt);
    setIsAsking(false);
    if (isOver() || !isSamePatient()) return false;
    const earlier = payments.all(receipt);
    const isIn = (sent: Sent, sents: Sent[] = []) => sents.some(({ id }) => id === sent.id);
    const { paid, place } = payments.words(receipt);
    // A patient who is just paying for the same thing easily overlooks a notice.
    const isTold = payments.takeToldPaid(openedAt.current, receipt);
    // Payments that are no longer stored have been paid meanwhile.
    if (isTold || !before.every((sent) => isIn(sent, earlier))) {
      fail(`${paid}. ${strings.findItIn(place)}`, true);
      return false;
    }
    if (!unsettled.every((sent) => isIn(sent, known))) {
      showAlert(strings.payTwice, strings.payTwiceHint(place), [
        { text: strings.dontPay, style: 'cancel' },
        { text: strings.payAgain, style: 'destructive', onPress: () => payAgain(earlier) },
      ]);
      return false;
    }
    for (const { id } of unsettled) payments.change(id, { state: 'over' });
    return true;
  }

  /** `prepare` gives nothing if there is nothing to send, for instance because a price has changed. */
  async function pay(prepare: () => MaybeLater<Order<Receipt> | void>) {
    const isSamePatient = notePatient();
    const payBeside = async (known?: Sent[]) => {
      await locked('purchase', async () => {
        // The question may stay open after the patient has left its screen or signed out.
        if (isOver() || !isSamePatient()) return;
        if (!store.getState().network.isConnected) return fail(strings.nothingSent);
        const order = await prepare();
        if (!order || !isSamePatient()) return;
        const { sent, link, isPageClosed } = latest.current ?? {};
        const isConfirming = sent?.paymentId && !link && !isPageClosed;
        if (isConfirming && (await checkPayment(sent.paymentId)) === 'waiting') return;
        if (await isAlone(order, known, (earlier) => void payBeside(earlier))) await send(order);
      });
    };
    await payBeside();
  }

  /**
   * The page was closed, perhaps right after paying. Nothing else can be paid until that is known. Gives
   * whether it is paid. `isGivenUp` means that the patient has cancelled on the page itself.
   */
  async function closePage(isGivenUp = false): Promise<boolean> {
    const { sent } = latest.current ?? {};
    if (!sent || isPaid.current) return isPaid.current;
    // Set before the bank is asked, or a notice would report what the patient has just cancelled.
    if (isGivenUp) payments.change(sent.id, { state: 'over' });
    show(isGivenUp ? undefined : { sent, link: '', isPageClosed: true });
    await locked('purchase', async () => {
      const isSamePatient = notePatient();
      setIsAsking(!isGivenUp);
      const outcome = await payments.outcomeOf(sent, isGivenUp ? 0 : PATIENCE);
      setIsAsking(false);
      if (outcome === 'paid' || !isSamePatient()) return;
      payments.refresh(sent.receipt);
      // Without an answer the patient may have paid.
      if (!isGivenUp && (!outcome || !store.getState().network.isConnected)) {
        fail(payments.words(sent.receipt).notConfirmed, true);
      }
    });
    return isPaid.current;
  }

  /** What the patient reads about a payment. Codes take their time, so an open page isn't called late. */
  function newsOf({ sent, link, isPageClosed }: Open<Receipt>) {
    const words = payments.words(sent.receipt);
    if (isRefusal(state)) return words[state];
    if (state !== 'late' || link || isAsking) return '';
    return (isPageClosed ? words.lateAfterPage : words.late) ?? '';
  }

  function closeError() {
    // The patient knows of the refusal now, so the next start must not report it again.
    if (open && isRefusal(state)) payments.change(open.sent.id, { state: 'over' });
    setProblem(undefined);
    show(undefined);
  }

  const isConfirming = state === 'waiting' && open && !open.link && !open.isPageClosed;
  const news = open ? newsOf(open) : '';
  return {
    pay,
    fail,
    /** The request is being sent, or the bank is being asked. */
    isRunning,
    /** Also true while a bank confirms without a page. */
    isBusy: Boolean(isRunning || isConfirming),
    /** The patient has paid or closed the page, and the bank hasn't answered yet. */
    isBankAsked: Boolean(isAsking || isConfirming),
    /** The bank's page, as long as the patient has to pay on it. */
    paymentLink: open?.link ?? '',
    error: problem ? textOf(problem.failure) : news,
    /** The error, if it is known. */
    failure: problem?.failure,
    /** It may have been paid, so nothing is left to do here. */
    isUncertain: problem ? Boolean(problem.isUncertain) : Boolean(news) && !isRefusal(state),
    closeError,
    closePage,
    /** For a screen that stays open after a payment: the next one is a new payment. */
    startAnew() {
      isPaid.current = false;
      openedAt.current = Date.now();
      setProblem(undefined);
      show(undefined);
    },
  };
}

const textOf = (failure: unknown) => (typeof failure === 'string' ? failure : errorText(failure));
