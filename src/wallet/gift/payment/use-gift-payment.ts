import { useEffect, useRef, useState } from 'react';
import { isEarlierSettled, prepareApplePayData, tell } from '@/checkout';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { PurchaseFailure } from '@/server/checkout';
import { errorText } from '@/server/failures';
import { isRefusal, locked, useFollowedPayment, useLocked } from '@/server/payments';
import { type GiftTransfer, refreshWallet, useSendGift, useWallet } from '@/server/wallet';
import { withAccount } from '@/shared/guest-step';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { type ReceiverData } from '../receiver';
import { readGiftReply } from './gift-reply';
import { notConfirmed, refusalText, sentGifts, tellSent } from './sent-gifts';

type GiftPaymentMethod = GiftTransfer['paymentMethod'];

/** What is paid. It is fixed when the payment sheet opens. */
export type Gift = { receiverData: ReceiverData; hideName: boolean };

type Sent = ReturnType<typeof sentGifts.note>;

/** `isOver`: there is nothing left to do here, neither with the payment nor in place of it. */
type Problem = { text: string; isOver?: boolean };

/** Whoever waits longer for a confirmation hears that it is still on its way. */
const CONFIRMED_WITHIN = 30_000;
/** After the payment page was closed. Banks confirm within moments. */
const PATIENCE = 6000;

const patientId = () => store.getState().auth.user?.user?.id;

/**
 * Pays for gifts and follows each to its end. It lives as long as the screen that sends gifts; `onSent` receives whom
 * and how much the gift was for that has arrived, which may be an earlier one.
 */
export function useGiftPayment(onSent: (receiver: ReceiverData) => void) {
  const sheet = useModalState();
  const sendGift = useSendGift();
  const { data: balance } = useWallet();
  const isRunning = useLocked('purchase');
  const [gift, setGift] = useState<Gift>();
  const [opening, setOpening] = useState(0);
  /** What the bank is being asked about; with a link where the patient pays on a page. */
  const [open, setOpen] = useState<{ link: string; sent: Sent }>();
  const [problem, setProblem] = useState<Problem>();
  const [isAsking, setIsAsking] = useState(false);
  const payment = useFollowedPayment(open?.sent.paymentId || undefined);
  // Once its page is closed, whoever asks the bank says it.
  const refusal = sheet.show && isRefusal(payment?.state) ? refusalText(payment.state) : '';

  const latestOnSent = useRef(onSent);
  useEffect(() => {
    latestOnSent.current = onSent;
  });
  const isLeft = useRef(false);
  /** The gift that is being paid at this moment: an earlier one that arrives must not take its place. */
  const current = useRef<string>(undefined);
  const arrived = useRef(0);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  function fail(text: string, isOver = false) {
    if (isLeft.current) return void tell(strings.error, text);
    setProblem({ text, isOver });
  }

  function finish({ id }: Sent, receiverData: ReceiverData) {
    if (isLeft.current || (current.current && current.current !== id)) return void tellSent();
    current.current = undefined;
    arrived.current += 1;
    setOpen(undefined);
    setProblem(undefined);
    sheet.onClose();
    latestOnSent.current(receiverData);
  }

  async function pay({ receiverData, hideName }: Gift, paymentMethod: GiftPaymentMethod) {
    const patient = patientId();
    const { mobileNumber, countryCode, amount } = receiverData;
    let applePay: Awaited<ReturnType<typeof prepareApplePayData>>;
    let sent: Sent | undefined;
    let isAnswered = false;
    try {
      if (paymentMethod === 'APPLE_PAY') {
        applePay = await prepareApplePayData(0, Number(amount), false);
        if (!applePay || patientId() !== patient) return;
      }
      const isWalletUsed = paymentMethod === 'WALLET';
      const noted = sentGifts.note({ amount, isWalletUsed, method: isWalletUsed ? 'CREDIT' : paymentMethod });
      sent = noted;
      current.current = noted.id;
      const { data } = await sendGift.mutateAsync({
        paymentMethod,
        receiverPhone: mobileNumber,
        countryCode,
        amount,
        hidePatientName: hideName,
        ...(applePay && { applePaymentToken: applePay.applePaymentToken }),
      });
      isAnswered = true;
      const outcome = readGiftReply(data);
      void applePay?.finish(outcome.state !== 'insufficient-funds');
      if (patientId() !== patient) return;
      if (outcome.state === 'insufficient-funds') {
        sentGifts.forget(noted.id);
        void refreshWallet();
        return fail(strings.insufficientFunds);
      }
      const paymentId = 'paymentId' in outcome ? outcome.paymentId : '';
      const answered = { ...noted, paymentId, state: 'open' } as const;
      sentGifts.change(noted.id, { paymentId, state: 'open' });
      sentGifts.follow(answered, () => finish(answered, receiverData));
      if (outcome.state === 'sent') return sentGifts.settle(answered);
      if (outcome.state === 'unclear') return fail(notConfirmed(), true);
      const hasPage = outcome.state === 'page';
      if (hasPage && isLeft.current) {
        // Nobody can pay on a page that isn't shown.
        sentGifts.change(noted.id, { state: 'over' });
        return fail(strings.paymentNotBegun);
      }
      setOpen({ link: hasPage ? outcome.link : '', sent: answered });
      if (hasPage) return;
      const state = await sentGifts.outcomeOf(answered, CONFIRMED_WITHIN);
      if (state === 'paid' || isRefusal(state) || isLeft.current) return;
      setOpen(undefined);
      fail(strings.giftOnItsWay, true);
    } catch (failure) {
      // What breaks here after the server's reply says nothing about the money.
      const isUncertain = isAnswered || (failure instanceof PurchaseFailure && failure.isUncertain);
      void applePay?.finish(isUncertain);
      if (patientId() !== patient) return;
      // It may have been spent elsewhere, and the next press would be refused again.
      void refreshWallet();
      if (sent && isUncertain) sentGifts.change(sent.id, { state: 'open' });
      else if (sent) sentGifts.forget(sent.id);
      fail(isUncertain ? notConfirmed() : errorText(failure), isUncertain);
    }
  }

  /** `known`: gifts sent before, beside which the patient wants to send this one all the same. */
  async function submit(wanted: Gift, method: GiftPaymentMethod, known?: Sent[]) {
    await locked('purchase', async () => {
      const patient = patientId();
      if (isLeft.current) return;
      if (!patient) return withAccount(() => {});
      if (!store.getState().network.isConnected) return fail(strings.nothingSent);
      const arrivedBefore = arrived.current;
      const isFree = await isEarlierSettled({
        payments: sentGifts,
        place: strings.yourTransactions,
        known,
        isOver: () => isLeft.current || patientId() !== patient || arrived.current !== arrivedBefore,
        onPaid: () => fail(`${strings.giftSent}. ${strings.findItIn(strings.yourTransactions)}`, true),
        onPayAgain: (earlier) => void submit(wanted, method, earlier),
      });
      if (isFree) await pay(wanted, method);
    });
  }

  /** Whoever closes the page right after paying has paid. Until that is known nobody can pay again. */
  async function leavePage(sent: Sent, isGivenUp: boolean) {
    await locked('purchase', async () => {
      setIsAsking(!isGivenUp);
      const state = await sentGifts.outcomeOf(sent, isGivenUp ? 0 : PATIENCE);
      setIsAsking(false);
      if (state === 'paid' || sent.patientId !== patientId()) return;
      void refreshWallet();
      if (isGivenUp) sentGifts.change(sent.id, { state: 'over' });
      else if (isRefusal(state)) fail(refusalText(state));
      // Nobody could be asked.
      else if (!state || !store.getState().network.isConnected) fail(notConfirmed());
      setOpen(undefined);
      current.current = undefined;
    });
  }

  function close(isGivenUp = false) {
    sheet.onClose();
    if (open && !refusal) void leavePage(open.sent, isGivenUp);
  }

  return {
    sheet: { ...sheet, onClose: () => close() },
    /** Nothing while it isn't known. */
    balance,
    gift,
    opening,
    /** Opens the payment sheet, which starts anew each time. */
    start(wanted: Gift) {
      setGift(wanted);
      setOpening(opening + 1);
      setOpen(undefined);
      setProblem(undefined);
      sheet.onShow();
    },
    submit: (method: GiftPaymentMethod) => gift && void submit(gift, method),
    link: open?.link ?? '',
    /** The patient has given up on the payment page. */
    giveUp: () => close(true),
    isBusy: isRunning,
    isAsking,
    error: problem?.text || refusal,
    /** Leads back to the choice of a method, where one can still be chosen. */
    closeError() {
      // A later start needn't tell of a refusal again.
      if (open && isRefusal(payment?.state)) sentGifts.change(open.sent.id, { state: 'over' });
      setProblem(undefined);
      setOpen(undefined);
      current.current = undefined;
      if (problem?.isOver) sheet.onClose();
    },
  };
}

export type GiftPayment = ReturnType<typeof useGiftPayment>;
