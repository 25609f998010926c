import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type ApplePayData, isEarlierSettled, prepareApplePayData, tell } from '@/checkout';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { asRecord } from '@/server/app-types';
import { PurchaseFailure } from '@/server/checkout';
import { errorText } from '@/server/failures';
import {
  isRefusal,
  locked,
  type PaymentState,
  type PurchaseOutcome,
  readPurchase,
  type SentPayment,
  useFollowedPayment,
  useLocked,
} from '@/server/payments';
import { readTransaction, refreshWallet, useTopUpWallet } from '@/server/wallet';
import { useGuestStep } from '@/shared/guest-step';
import { notConfirmed, refusalText, sentTopUps, tellPaid, type TopUp } from './sent-top-ups';

type Sent = SentPayment<TopUp>;

/** `link`: the page on which the patient is paying. Without one the device has paid, unless the page `isClosed`. */
type Open = { sent: Sent; link: string; isClosed?: boolean };

/** Banks confirm within moments. Whoever closes the payment page doesn't wait longer to go on. */
const PATIENCE = 6000;

const patientId = () => store.getState().auth.user?.user?.id;

/** Codes and confirmations take their time: an open page stays. */
function messageOf(state: PaymentState | undefined, isBusy: boolean) {
  if (isRefusal(state)) return refusalText(state);
  return state === 'late' && !isBusy ? strings.paymentTimeExpired : '';
}

/** For the details. The bank's word may be no more than that it is paid. */
const transactionOf = ({ amount, paymentMethod }: TopUp, value: unknown) =>
  readTransaction({
    type: 'wallet-transaction',
    amount,
    paymentMethod: paymentMethod === 'card' ? 'CARD' : 'APPLE_PAY',
    ...asRecord(value),
  });

/** Brings money into the wallet and follows each payment to its end: paid, on the payment page, or refused. */
export function useTopUp() {
  const navigation = useRootNavigation();
  const topUpWallet = useTopUpWallet();
  const isRunning = useLocked('purchase');
  const [isAsking, setIsAsking] = useState(false);
  const [failure, setFailure] = useState('');
  const [open, setOpen] = useState<Open>();
  const [paid, setPaid] = useState<Sent>();
  const payment = useFollowedPayment((paid ?? open?.sent)?.paymentId || undefined);

  // A second press can come before the first one's outcome is drawn.
  const isPaid = useRef(false);
  /** The id of the one that the patient is paying at this moment. */
  const current = useRef('');
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  const fail = (message: string) =>
    isLeft.current ? void tell(strings.error, message) : setFailure(message);

  function finish(sent: Sent) {
    // Against the app's advice there may be several. Nobody is torn from the bank's page because another one arrives.
    const isOther = current.current && current.current !== sent.id;
    if (isPaid.current || isLeft.current || isOther) return void tellPaid();
    isPaid.current = true;
    setFailure('');
    setOpen(undefined);
    setPaid(sent);
  }

  function failUnclear() {
    void refreshWallet();
    fail(notConfirmed());
  }

  function goOn(noted: Sent, outcome: PurchaseOutcome) {
    if (outcome.state === 'refused') {
      sentTopUps.forget(noted.id);
      return fail(outcome.message);
    }
    const paymentId = 'paymentId' in outcome && isKey(outcome.paymentId) ? outcome.paymentId : '';
    const answer = { paymentId, state: 'open' } as const;
    const sent = { ...noted, ...answer };
    sentTopUps.change(sent.id, answer);
    sentTopUps.follow(sent, () => finish(sent));
    if (outcome.state === 'paid') return sentTopUps.settle(sent);
    const link = outcome.state === 'page' ? outcome.link : '';
    if (!link && !paymentId) return failUnclear();
    if (link && isLeft.current) {
      // Nobody can pay on a page that isn't shown.
      sentTopUps.change(sent.id, { state: 'over' });
      return fail(strings.paymentNotBegun);
    }
    setOpen({ sent, link });
  }

  async function send(topUp: TopUp) {
    const patient = patientId();
    let applePay: ApplePayData | undefined;
    let sent: Sent | undefined;
    let isAnswered = false;
    try {
      if (topUp.paymentMethod === 'wallet') {
        applePay = await prepareApplePayData(0, topUp.amount, false);
        if (!applePay || patientId() !== patient) return;
      }
      sent = sentTopUps.note(topUp);
      current.current = sent.id;
      const token = applePay && { applePaymentToken: applePay.applePaymentToken };
      const reply = await topUpWallet.mutateAsync({ ...topUp, ...token });
      isAnswered = true;
      const outcome = readPurchase('order', reply);
      void applePay?.finish(outcome.state !== 'refused');
      if (patientId() === patient) goOn(sent, outcome);
    } catch (error) {
      // What breaks here after the server's reply says nothing about the money.
      const isUncertain = isAnswered || (error instanceof PurchaseFailure && error.isUncertain);
      void applePay?.finish(isUncertain);
      if (patientId() !== patient) return;
      if (isUncertain) {
        if (sent) sentTopUps.change(sent.id, { state: 'open' });
        return failUnclear();
      }
      if (sent) sentTopUps.forget(sent.id);
      fail(errorText(error));
    }
  }

  /** `known`: top-ups sent before, beside which the patient wants to pay this one all the same. */
  async function pay(topUp: TopUp, known?: Sent[]) {
    await locked('purchase', async () => {
      const isOver = () => isPaid.current || isLeft.current;
      // The question may still be open when its screen has gone.
      if (isOver()) return;
      if (!store.getState().network.isConnected) return fail(strings.nothingSent);
      setIsAsking(sentTopUps.all().some(({ state }) => state !== 'over'));
      const isFree = await isEarlierSettled({
        payments: sentTopUps,
        place: strings.yourTransactions,
        known,
        isOver,
        onPaid: () => fail(`${strings.paymentArrived}. ${strings.findItIn(strings.yourTransactions)}`),
        onPayAgain: (earlier) => void pay(topUp, earlier),
      });
      setIsAsking(false);
      if (isFree) await send(topUp);
    });
  }

  /** Whoever closes the page right after paying has paid. Until that is known nobody can pay again. */
  async function closePage(isGivenUp: boolean) {
    if (!open?.link) return;
    const { sent } = open;
    current.current = '';
    setOpen(isGivenUp ? undefined : { sent, link: '', isClosed: true });
    await locked('purchase', async () => {
      setIsAsking(!isGivenUp);
      const state = await sentTopUps.outcomeOf(sent, isGivenUp ? 0 : PATIENCE);
      setIsAsking(false);
      if (state === 'paid' || patientId() !== sent.patientId) return;
      void refreshWallet();
      if (isGivenUp) sentTopUps.change(sent.id, { state: 'over' });
      // Nobody has answered, and the patient may have paid.
      else if (!state || !store.getState().network.isConnected) fail(notConfirmed());
    });
  }

  // Whoever steps back while the request runs would never see its end. Everything else may replace the screen.
  usePreventRemove(isRunning && !paid, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP', 'POP_TO', 'POP_TO_TOP'].includes(action.type)) navigation.dispatch(action);
  });

  const isConfirming = payment?.state === 'waiting' && !open?.link && !open?.isClosed;
  return {
    /** A guest signs in first; what was pressed then goes on once. */
    onTopUp: useGuestStep((topUp: TopUp) => void pay(topUp)),
    isLoading: isRunning || isConfirming,
    isBankAsked: isAsking || isConfirming,
    paymentLink: open?.link ?? '',
    closePage,
    error: failure || (paid ? '' : messageOf(payment?.state, isAsking || Boolean(open?.link))),
    closeError() {
      // The patient may have been told to look there. A later start needn't tell of a refusal again.
      void refreshWallet();
      if (open && isRefusal(payment?.state)) sentTopUps.change(open.sent.id, { state: 'over' });
      current.current = '';
      setFailure('');
      setOpen(undefined);
    },
    /** The money that has arrived. */
    topupInfo: paid && transactionOf(paid.receipt, payment?.value),
  };
}
