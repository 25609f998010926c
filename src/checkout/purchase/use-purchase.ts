import { StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { BookingSuccess } from '@/booking/routes';
import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { type Fields } from '@/server/app-types';
import { readAnew } from '@/server/appointments';
import { PurchaseFailure } from '@/server/checkout';
import { errorText } from '@/server/failures';
import {
  checkPayment,
  isRefusal,
  locked,
  type PaymentState,
  type PurchaseOutcome,
  readPurchase,
  useFollowedPayment,
  useLocked,
} from '@/server/payments';
import { useServerMutation } from '@/server/query';
import { withAccount } from '@/shared/guest-step';
import { useIsAhead } from '@/shared/use-is-ahead';
import { prepareApplePayData } from './apple-pay';
import { checkApporaval } from './approvals';
import { isSession, notConfirmed, placeOf, type Receipt, receiptOf, refreshAfter } from './complete';
import { isEarlierSettled } from './earlier';
import { chechFirstPaidAppointmentToUpdateUser } from './first-paid';
import { isInsuredSession, type PayWith, type Press } from './press';
import { reportedPayment } from './reported';
import { sendPurchase } from './request-of';
import { isLike, refusalText, type SentPurchase, sentPurchases } from './sent-purchases';
import { type BookedIds, successOf } from './success-of';
import { tell, tellPaid } from './tell';

/** A purchase that was sent from this screen and isn't known to be paid. */
type Open = { sent: SentPurchase; hasPage: boolean };

const replyKinds = {
  scheduled: 'session',
  program: 'session',
  instant: 'session',
  insuranceInstant: 'session',
  insuranceFollowUp: 'session',
  event: 'event',
  supportGroup: 'event',
  laboratory: 'order',
  course: 'order',
  halvioPlus: 'order',
} as const;

/** A held session has its time already. */
const hasSlot = ({ bought }: Press) =>
  bought.kind === 'program' ||
  bought.kind === 'insuranceFollowUp' ||
  (bought.kind === 'scheduled' && !bought.appointmentId);

/** Banks confirm within moments. Whoever closes the payment page doesn't wait longer to go on. */
const PATIENCE = 6000;

const patientId = () => store.getState().auth.user?.user?.id;

/** What comes for somebody who has signed out is nobody's business any more. */
const isPatient = (id: string | undefined) => patientId() === id;

/** What the patient reads of a payment that isn't paid. Codes and confirmations take their time: an open page stays. */
function messageOf({ sent, hasPage }: Open, state: PaymentState) {
  if (isRefusal(state)) return refusalText(state);
  return state === 'late' && !hasPage ? notConfirmed(sent.receipt) : '';
}

/** Without a reply the former session tells whether another consultant has it now. */
async function hasMoved({ bought }: Press) {
  const former = bought.kind === 'scheduled' ? bought.transferredAppointment : undefined;
  const session = former ? await readAnew(former).catch(() => undefined) : undefined;
  return session?.status === 'transferred';
}

/** How the booking began has done its work once the session is paid. */
function forgetOrigin({ bought, initialAppointmentTag: tag }: Press) {
  const isFlow = tag === 'FLOW_A' || tag === 'FLOW_B';
  if (bought.kind === 'scheduled') store.dispatch(resetClinic());
  const isSent = ['program', 'instant'].includes(bought.kind) || (bought.kind === 'scheduled' && !isFlow);
  if (tag && isSent) store.dispatch(resetAppointmentTag());
}

type Purchase = {
  /** What is being bought at this moment. Nothing while its price isn't known. */
  pressed: (method: PayWith) => Press | undefined;
  /** Reads anew what lowers the total, and says whether it is still the one that the patient has seen. */
  isTotalRight: () => Promise<boolean>;
  familyMembers: FamilyMemberRecord[];
  /** Until when a consultant holds the time that is paid for. */
  heldUntil?: number;
};

/** Sends purchases and follows them to their end: paid, on the payment page, or refused. */
export function usePurchase({ pressed, isTotalRight, familyMembers, heldUntil }: Purchase) {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  const send = useServerMutation({
    mutationFn: ({ press, token }: { press: Press; token?: Fields }) => sendPurchase(press, token),
  });
  const isRunning = useLocked('purchase');
  const [paymentLink, setPaymentLink] = useState('');
  const [error, setErrorText] = useState('');
  const [isSlotError, setIsSlotError] = useState(false);
  const [showModal, setShowModal] = useState(false);
  const [isSuccessInstanceAppointment, setIsSuccessInstanceAppointment] = useState(false);
  const [instantAppointmentId, setInstantAppointmentId] = useState('');
  const [isAsking, setIsAsking] = useState(false);
  const [isTotalNew, setIsTotalNew] = useState(false);

  const [open, setOpen] = useState<Open>();
  const payment = useFollowedPayment<string>(open?.sent.paymentId || undefined);
  const [closedRefusal, setClosedRefusal] = useState<PaymentState>();
  const refusal = open && payment && payment.state !== closedRefusal ? messageOf(open, payment.state) : '';

  // A second press can come before the first one's outcome is drawn.
  const latest = useRef<Open>(undefined);
  const isPaid = useRef(false);
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    BookingSuccess.preload().catch(() => {});
    return () => {
      isLeft.current = true;
    };
  }, []);

  function setError(text: string, isSlot = false) {
    if (isLeft.current) return void (text && tell(strings.error, text));
    setErrorText(text);
    setIsSlotError(isSlot);
    setClosedRefusal(payment?.state);
  }

  function handleCheckoutError(failure: unknown, press: Press) {
    const status = failure instanceof PurchaseFailure ? failure.status : undefined;
    setError(errorText(failure), status === 409 && hasSlot(press));
  }

  /** A push or a call may stand over this screen when the bank answers: it stays, and the end waits below it. */
  const replaceThis = (name: string, params?: object) =>
    navigation.dispatch({
      ...StackActions.replace(name, params),
      source: key,
      target: navigation.getState().key,
    });

  function finish(press: Press, booked: BookedIds) {
    forgetOrigin(press);
    // Another one may have been paid before, against the app's advice.
    if (isPaid.current || isLeft.current) return void tellPaid(press.bought);
    isPaid.current = true;
    const success = successOf(press, booked);
    if (success) return replaceThis(success.name, success.params);
    if (press.bought.kind === 'halvioPlus') {
      if (!navigation.isFocused()) return replaceThis('new-consultants-screen');
      return navigation.reset({
        index: 1,
        routes: [{ name: 'home-bottom-tabs' }, { name: 'new-consultants-screen' }],
      });
    }
    setInstantAppointmentId(booked.appointmentId);
    setIsSuccessInstanceAppointment(true);
  }

  function goOn(press: Press, noted: SentPurchase, outcome: PurchaseOutcome) {
    if (outcome.state === 'refused') {
      sentPurchases.forget(noted.id);
      return setError(outcome.message);
    }
    const paymentId = 'paymentId' in outcome && isKey(outcome.paymentId) ? outcome.paymentId : '';
    const receipt = { ...noted.receipt, appointmentId: outcome.appointmentId };
    const answer = { paymentId, receipt, state: 'open' } as const;
    const sent = { ...noted, ...answer };
    sentPurchases.change(sent.id, answer);
    sentPurchases.follow(sent, () => finish(press, outcome));
    if (outcome.state === 'paid') return sentPurchases.settle(sent);
    if (isSession(press.bought)) void chechFirstPaidAppointmentToUpdateUser(sent.receipt);
    const hasPage = outcome.state === 'page';
    latest.current = { sent, hasPage };
    if (!hasPage && !paymentId) return setError(notConfirmed(press.bought));
    if (hasPage && isLeft.current) {
      sentPurchases.change(sent.id, { state: 'over' });
      return setError(strings.paymentNotBegun);
    }
    setOpen(latest.current);
    setClosedRefusal(undefined);
    if (hasPage) setPaymentLink(outcome.link);
  }

  async function pay(press: Press) {
    const patient = patientId();
    let applePay: Awaited<ReturnType<typeof prepareApplePayData>>;
    let sent: SentPurchase | undefined;
    let isAnswered = false;
    try {
      if (press.method === 'wallet') {
        applePay = await prepareApplePayData(press.balance, press.totals.total, press.isWalletUsed);
        if (!applePay || !isPatient(patient)) return;
      }
      const { bought, familyMember } = press;
      if (['scheduled', 'program', 'instant'].includes(bought.kind)) {
        checkApporaval(familyMember, familyMembers);
      }
      if (bought.kind !== 'scheduled' || !bought.transferredAppointment) {
        report(checkoutEvents.purchaseSent, {
          ...reportedPayment(press),
          isInsured: isInsuredSession(press),
        });
      }
      sent = sentPurchases.note(receiptOf(press));
      const reply = await send.mutateAsync({ press, token: applePay?.applePaymentToken });
      isAnswered = true;
      const outcome = readPurchase(replyKinds[bought.kind], reply, press.method);
      void applePay?.finish(outcome.state !== 'refused');
      if (!isPatient(patient)) return;
      refreshAfter(bought);
      goOn(press, sent, outcome);
    } catch (failure) {
      // What breaks here after the server's reply says nothing about the money.
      const isUncertain = isAnswered || (failure instanceof PurchaseFailure && failure.isUncertain);
      void applePay?.finish(isUncertain);
      if (!isPatient(patient)) return;
      // Refused purchases too: the wallet may have been spent elsewhere, and the next press would be refused again.
      refreshAfter(press.bought);
      if (!isUncertain) {
        if (sent) sentPurchases.forget(sent.id);
        return handleCheckoutError(failure, press);
      }
      if (sent) sentPurchases.change(sent.id, { state: 'open' });
      if (sent && (await hasMoved(press))) {
        sentPurchases.follow(sent, () => finish(press, { appointmentId: '', programSubscriptionId: '' }));
        return sentPurchases.settle(sent);
      }
      setError(notConfirmed(press.bought));
    }
  }

  async function checkPaid(isGivenUp = false) {
    if (isPaid.current || !latest.current) return isPaid.current;
    const { sent } = latest.current;
    setIsAsking(!isGivenUp);
    await sentPurchases.outcomeOf(sent, isGivenUp ? 0 : PATIENCE);
    setIsAsking(false);
    if (isGivenUp) sentPurchases.change(sent.id, { state: 'over' });
    // Whoever has paid must not take the silence for a no.
    else if (!isPaid.current && !store.getState().network.isConnected) setError(notConfirmed(sent.receipt));
    refreshAfter(sent.receipt);
    return isPaid.current;
  }

  /** A bank's page shows the sum before it is paid. What has none takes no sum that nobody has seen. */
  async function isTotalSeen() {
    try {
      const isRight = await isTotalRight();
      setIsTotalNew(!isRight);
      return isRight;
    } catch (failure) {
      setError(errorText(failure));
      return false;
    }
  }

  /** Gives the purchases that may still be paid by themselves, once the bank was asked about them. */
  async function findUnsettled(receipt: Receipt) {
    setIsAsking(sentPurchases.all(isLike(receipt)).some(({ state }) => state !== 'over'));
    const unsettled = await sentPurchases.findUnsettled(isLike(receipt));
    setIsAsking(false);
    return unsettled;
  }

  /** `known`: what was sent before, beside which the patient wants to pay all the same. */
  async function book(method: PayWith, known?: SentPurchase[]) {
    await locked('purchase', async () => {
      // The question may still be open when its screen has gone, or its patient.
      if (isPaid.current || isLeft.current) return;
      if (!patientId()) return withAccount(() => {});
      if (!store.getState().network.isConnected) return setError(strings.nothingSent);
      if (heldUntil && heldUntil <= serverNow()) return setError(strings.holdEnded, true);
      const press = pressed(method);
      if (!press) return setError(strings.priceUnknown);
      if (method === 'halvioWallet' && !(await isTotalSeen())) return;
      const { sent, hasPage } = latest.current ?? {};
      if (sent?.paymentId && !hasPage && (await checkPayment(sent.paymentId)) === 'waiting') return;
      const receipt = receiptOf(press);
      const place = placeOf(receipt);
      const isFree = await isEarlierSettled({
        payments: {
          all: () => sentPurchases.all(isLike(receipt)),
          findUnsettled: () => findUnsettled(receipt),
          change: sentPurchases.change,
        },
        place,
        known,
        isOver: () => isPaid.current || isLeft.current,
        onPaid: () => setError(`${strings.paymentArrived}. ${strings.findItIn(place)}`),
        onPayAgain: (earlier) => void book(method, earlier),
      });
      if (isFree) await pay(press);
    });
  }

  // Whoever steps back while the request runs would never see its end. Everything else may replace the screen.
  usePreventRemove(isRunning, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP', 'POP_TO', 'POP_TO_TOP'].includes(action.type)) navigation.dispatch(action);
  });

  const isConfirming = payment?.state === 'waiting' && !open?.hasPage;
  // Whoever is paying goes on, and what is being read stays: then the next press tells it.
  const isBusy = isRunning || isConfirming || paymentLink || error || refusal;
  const isHeld = useIsAhead(heldUntil);
  const sayHoldEnded = useEffectEvent(() => {
    if (!isBusy && !isPaid.current) setError(strings.holdEnded, true);
  });
  useEffect(() => {
    if (heldUntil && !isHeld) sayHoldEnded();
  }, [heldUntil, isHeld]);

  return {
    book: (method: PayWith) => book(method),
    checkPaid,
    loading: isRunning || isConfirming,
    isBankAsked: isAsking || isConfirming,
    isTotalNew,
    paymentLink,
    setPaymentLink,
    error: error || refusal,
    setError,
    isSlotError,
    showModal,
    setShowModal,
    isSuccessInstanceAppointment,
    setIsSuccessInstanceAppointment,
    instantAppointmentId,
  };
}
