import { StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { type Fields } from '@/server/app-types';
import { getAppointmentById } from '@/server/appointments';
import { PurchaseFailure } from '@/server/checkout';
import { errorText } from '@/server/failures';
import {
  checkPayment,
  followPayment,
  locked,
  type PaymentState,
  type PurchaseOutcome,
  readPurchase,
  readWalletTransaction,
  useFollowedPayment,
  useLocked,
} from '@/server/payments';
import { useServerMutation } from '@/server/query';
import { withAccount } from '@/shared/guest-step';
import { prepareApplePayData } from './apple-pay';
import { checkApporaval } from './approvals';
import { completePurchase, isSession, notConfirmed, refreshAfter, tellPaid } from './complete';
import { chechFirstPaidAppointmentToUpdateUser } from './first-paid';
import { isInsuredSession, type PayWith, type Press } from './press';
import { reportedPayment } from './reported';
import { sendPurchase } from './request-of';
import { type BookedIds, successOf } from './success-of';

/** A purchase that was sent and isn't known to be paid. */
type Open = { press: Press; booked: BookedIds; paymentId: string; hasPage: boolean };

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

/** Whoever closes the payment page doesn't wait longer to go on. */
const PATIENCE = 5000;

const patientId = () => store.getState().auth.user?.user?.id;

const isAppointmentPaid = (appointmentId: string) =>
  getAppointmentById(appointmentId).then(
    ({ appointment_status }) => appointment_status === 'is-paid',
    () => false,
  );

/**
 * How it stands now. Payment and appointment both tell of it: the first "paid" counts, and a connection that hangs keeps
 * nobody waiting.
 */
function stateOf({ paymentId, booked, press }: Open): Promise<PaymentState | undefined> {
  const byPayment = paymentId ? checkPayment(paymentId) : undefined;
  const byAppointment =
    booked.appointmentId && isSession(press) ? isAppointmentPaid(booked.appointmentId) : undefined;
  return new Promise((done) => {
    const answers = [
      byPayment,
      byAppointment?.then((isBooked): PaymentState | undefined => (isBooked ? 'paid' : undefined)),
    ].map(async (answer) => {
      const state = await answer;
      if (state === 'paid') done(state);
      return state;
    });
    void Promise.all(answers).then(([state]) => done(state));
    setTimeout(done, PATIENCE);
  });
}

/** What the patient reads of a payment that isn't paid. Codes and confirmations take their time: an open page stays. */
function refusalOf({ press, hasPage }: Open, state: PaymentState) {
  if (state === 'failed') return strings.paymentRefused;
  if (state === 'insufficient-funds') return strings.insufficientFunds;
  return state === 'late' && !hasPage ? notConfirmed(press) : '';
}

type Purchase = {
  /** What is being bought at this moment. Nothing while its price isn't known. */
  pressed: (method: PayWith) => Press | undefined;
  familyMembers: FamilyMemberRecord[];
};

/** Sends purchases and follows them to their end: paid, on the payment page, or refused. */
export function usePurchase({ pressed, familyMembers }: Purchase) {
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

  const [open, setOpen] = useState<Open>();
  const payment = useFollowedPayment<Press>(open?.paymentId || undefined);
  const [closedRefusal, setClosedRefusal] = useState<PaymentState>();
  const refusal = open && payment && payment.state !== closedRefusal ? refusalOf(open, payment.state) : '';

  // A second press can come before the first one's outcome is drawn.
  const latest = useRef<Open>(undefined);
  const isPaid = useRef(false);
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  function setError(text: string, isSlot = false) {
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
    completePurchase(press);
    if (isPaid.current) return;
    isPaid.current = true;
    if (isLeft.current) return tellPaid(press);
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

  /** Outlives this screen: whoever leaves it while the bank confirms is told. */
  const watchPayment = ({ press, booked, paymentId }: Open) =>
    followPayment(paymentId, {
      node: 'wallet-transactions',
      read: readWalletTransaction,
      purchase: press,
      onPaid: () => finish(press, booked),
      tell: () => tellPaid(press),
    });

  function goOn(press: Press, outcome: PurchaseOutcome) {
    if (outcome.state === 'paid') return finish(press, outcome);
    if (outcome.state === 'refused') return setError(outcome.message);
    if (isSession(press)) void chechFirstPaidAppointmentToUpdateUser(press);
    const hasPage = outcome.state === 'page';
    const paymentId = 'paymentId' in outcome && isKey(outcome.paymentId) ? outcome.paymentId : '';
    if (!hasPage && !paymentId) return setError(notConfirmed(press));
    const next = { press, booked: outcome, paymentId, hasPage };
    latest.current = next;
    setOpen(next);
    setClosedRefusal(undefined);
    if (paymentId) watchPayment(next);
    if (hasPage) setPaymentLink(outcome.link);
  }

  async function pay(press: Press) {
    const patient = patientId();
    let applePay: Awaited<ReturnType<typeof prepareApplePayData>>;
    let isAnswered = false;
    try {
      if (press.method === 'wallet') {
        applePay = await prepareApplePayData(press.balance, press.totals.total, press.isWalletUsed);
        if (!applePay || patientId() !== patient) return;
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
      const reply = await send.mutateAsync({ press, token: applePay?.applePaymentToken });
      isAnswered = true;
      const outcome = readPurchase(replyKinds[bought.kind], reply, press.method);
      void applePay?.finish(outcome.state !== 'refused');
      // What comes for somebody who has signed out is nobody's business any more.
      if (patientId() !== patient) return;
      refreshAfter(press);
      goOn(press, outcome);
    } catch (failure) {
      // What breaks here after the server's reply says nothing about the money.
      const isUncertain = isAnswered || (failure instanceof PurchaseFailure && failure.isUncertain);
      void applePay?.finish(isUncertain);
      if (patientId() !== patient) return;
      if (!isUncertain) return handleCheckoutError(failure, press);
      refreshAfter(press);
      setError(notConfirmed(press));
    }
  }

  /** Looks how the purchase that was sent last stands. Once it is paid, the patient goes on to its end. */
  async function lookAgain() {
    const sent = latest.current;
    if (!sent) return undefined;
    const state = await stateOf(sent);
    if (state === 'paid') finish(sent.press, sent.booked);
    return state;
  }

  async function checkPaid() {
    if (!isPaid.current && latest.current) {
      await lookAgain();
      refreshAfter(latest.current.press);
    }
    return isPaid.current;
  }

  const book = async (method: PayWith) => {
    await locked('purchase', async () => {
      if (isPaid.current) return;
      if (!patientId()) return withAccount(() => {});
      if (!store.getState().network.isConnected) return setError(strings.nothingSent);
      const state = (await lookAgain()) ?? payment?.state;
      const isBankConfirming = latest.current?.hasPage === false && (!state || state === 'waiting');
      if (state === 'paid' || isBankConfirming) return;
      const press = pressed(method);
      if (!press) return setError(strings.priceUnknown);
      await pay(press);
    });
  };

  // Whoever steps back while the request runs would never see its end. Everything else may replace the screen.
  usePreventRemove(isRunning, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP', 'POP_TO', 'POP_TO_TOP'].includes(action.type)) navigation.dispatch(action);
  });

  return {
    book,
    checkPaid,
    loading: isRunning || (payment?.state === 'waiting' && !open?.hasPage),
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
