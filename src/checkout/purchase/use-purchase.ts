import { useEffect, useState } from 'react';
import { BookingSuccess, type BookingSuccessParams } from '@/booking/routes';
import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { notePatient, patientId, pause, within } from '@/foundation/here';
import {
  useHoldBack,
  useReplaceThis,
  useRootNavigation,
  useWhenInFront,
} from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { agreeByBooking } from '@/patient-profile';
import { type Fields } from '@/server/app-types';
import { readAnew } from '@/server/appointments';
import { consultantScheduleKey } from '@/server/consultants';
import { errorText, RequestError } from '@/server/failures';
import { isMemberAlready } from '@/server/membership';
import {
  type PaymentOutcome,
  prepareApplePayData,
  PurchaseFailure,
  readPurchase,
  usePayment,
} from '@/server/payments';
import { queryClient, useServerMutation } from '@/server/query';
import { withAccount } from '@/shared/guest-step';
import { useIsAhead } from '@/shared/use-is-ahead';
import { personOf } from '../family-member';
import { isInsuredSession, type PayWith, type Press, sendPurchase } from './request-of';
import {
  chechFirstPaidAppointmentToUpdateUser,
  isSession,
  receiptOf,
  reportedPayment,
  sentPurchases,
  startOf,
} from './sent-purchases';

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

/** The time can't be had any more: the patient has to choose another one. */
class TimeGoneError extends RequestError {}

/** Milliseconds. */
const DOUBLE_TAP = 400;
/** Milliseconds for reading the total again. Until then nobody can leave, although nothing has been sent. */
const READING = 15_000;

/** A held session has its time already. */
const hasSlot = ({ bought }: Press) =>
  bought.kind === 'program' ||
  bought.kind === 'insuranceFollowUp' ||
  (bought.kind === 'scheduled' && !bought.appointmentId);

function readTimesAnew({ bought }: Press) {
  const id = 'consultant' in bought ? bought.consultant?.id : undefined;
  if (id) void queryClient.invalidateQueries({ queryKey: consultantScheduleKey(id) });
}

/** Without a reply the former session tells whether another consultant has it now. */
async function hasMoved({ bought }: Press) {
  const former = bought.kind === 'scheduled' ? bought.transferredAppointment : undefined;
  const session = former ? await readAnew(former).catch(() => undefined) : undefined;
  return session?.status === 'transferred';
}

/** A patient who books a session agrees to its terms. No booking waits for that, or fails with it. */
function checkApporaval({ bought, familyMember }: Press, members: FamilyMemberRecord[]) {
  if (!['scheduled', 'program', 'instant'].includes(bought.kind)) return;
  const holder = familyMember ? members.find(({ _id }) => _id === familyMember) : store.getState().auth.user;
  agreeByBooking(holder ?? {}, familyMember).catch(() => {});
}

type Purchase = {
  /** What is being bought at this moment. Nothing while its price isn't known. */
  pressed: (method: PayWith) => Press | undefined;
  /**
   * Reads again what lowers or pays the total, and says whether it is still the one that the patient has seen. Fails
   * while that can't be known.
   */
  isTotalRight: () => Promise<boolean>;
  familyMembers: FamilyMemberRecord[];
  /** Until when a consultant holds the time that is paid for. */
  heldUntil?: number;
};

/** Buys what the payment screen was opened for, and leads on from there once it is paid. */
export function usePurchase({ pressed, isTotalRight, familyMembers, heldUntil }: Purchase) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const post = useServerMutation({
    mutationFn: ({ press, token }: { press: Press; token?: Fields }) => sendPurchase(press, token),
  });
  const payment = usePayment(sentPurchases, { isOneThing: true });
  const [isTotalNew, setIsTotalNew] = useState(false);
  const [isSuccessInstanceAppointment, setIsSuccessInstanceAppointment] = useState(false);
  const [instantAppointmentId, setInstantAppointmentId] = useState('');
  useHoldBack(payment.isRunning);
  useEffect(() => {
    BookingSuccess.preload().catch(() => {});
  }, []);

  async function send(press: Press, token?: Fields): Promise<PaymentOutcome> {
    const { bought } = press;
    const isSamePatient = notePatient();
    checkApporaval(press, familyMembers);
    if (bought.kind !== 'scheduled' || !bought.transferredAppointment) {
      report(checkoutEvents.purchaseSent, {
        ...reportedPayment(press),
        isInsured: isInsuredSession(press),
      });
    }
    try {
      const reply = await post.mutateAsync({ press, token });
      const outcome = readPurchase(replyKinds[bought.kind], reply, press.method);
      if (isSession(bought) && outcome.state !== 'refused' && isSamePatient()) {
        void chechFirstPaidAppointmentToUpdateUser(reportedPayment(press));
      }
      return outcome;
    } catch (failure) {
      // The time may be gone, whatever the refusal says: it must not stay on offer.
      if (hasSlot(press)) readTimesAnew(press);
      const isTaken = failure instanceof PurchaseFailure && failure.status === 409 && hasSlot(press);
      throw isTaken ? new TimeGoneError(failure.message) : failure;
    }
  }

  function leadOn(press: Press, outcome: PaymentOutcome) {
    const success = successOf(press, outcome, personOf(press.familyMember, familyMembers));
    if (success) return replaceThis(success.name, success.params);
    if (press.bought.kind !== 'halvioPlus') {
      setInstantAppointmentId(outcome.appointmentId ?? '');
      return setIsSuccessInstanceAppointment(true);
    }
    // A push or a call may stand over this screen when the bank answers: it stays.
    if (!navigation.isFocused()) return replaceThis('new-consultants-screen', undefined);
    navigation.reset({
      index: 1,
      routes: [{ name: 'home-bottom-tabs' }, { name: 'new-consultants-screen' }],
    });
  }

  /** Nobody pays a sum that this screen hasn't shown, also where a bank's page would name it. */
  async function isTotalSeen() {
    try {
      const isRight = await within(READING, isTotalRight());
      setIsTotalNew(!isRight);
      // The second of two quick taps would pay the new sum before anybody has read it.
      if (!isRight) await pause(DOUBLE_TAP);
      return isRight;
    } catch (failure) {
      // An earlier payment may still go through, so this says nothing about the money.
      payment.fail(`${errorText(failure)} ${strings.paymentNotSent}`);
      return false;
    }
  }

  async function book(method: PayWith) {
    if (!patientId()) return withAccount(() => {});
    await payment.pay(async () => {
      if (heldUntil && heldUntil <= serverNow()) return payment.fail(new TimeGoneError(strings.holdEnded));
      const press = pressed(method);
      if (!press) return payment.fail(strings.priceUnknown);
      // A guest signs in only here, and may turn out to be a member.
      if (press.bought.kind === 'halvioPlus' && (await isMemberAlready())) {
        return replaceThis('halvio-plus-details', undefined);
      }
      if (!(await isTotalSeen())) return undefined;
      const { balance, totals, isWalletUsed } = press;
      return {
        receipt: receiptOf(press),
        askApplePay:
          method === 'wallet' ? () => prepareApplePayData(balance, totals.total, isWalletUsed) : undefined,
        send: (token) => send(press, token),
        isDone: () => hasMoved(press),
        onPaid: (outcome) => leadOn(press, outcome),
      };
    });
  }

  const isHeld = useIsAhead(heldUntil);
  // A patient who has opened something else meanwhile reads it on coming back: another time is chosen from here.
  useWhenInFront(() => {
    if (!heldUntil || isHeld) return;
    // Neither a payment nor a message that is being read is interrupted: the next press says it then.
    if (payment.isBusy || payment.paymentLink || payment.error) return;
    payment.fail(new TimeGoneError(strings.holdEnded));
  }, [isHeld]);

  return {
    book,
    payment,
    loading: payment.isBusy,
    isTotalNew,
    isSlotError: payment.failure instanceof TimeGoneError,
    isSuccessInstanceAppointment,
    setIsSuccessInstanceAppointment,
    instantAppointmentId,
  };
}

/** The screen that takes the place of the payment screen. */
type SuccessScreen =
  | { name: 'booking-success-screen'; params: BookingSuccessParams }
  | {
      name: 'insuranceRequestStatus';
      params: { appointmentId: string; duration: number; date: string; cost?: number };
    };

const success = (params: BookingSuccessParams): SuccessScreen => ({ name: 'booking-success-screen', params });

/** Where a paid purchase ends. Nothing for those that end elsewhere: instant sessions and the membership. */
function successOf(press: Press, outcome: PaymentOutcome, forWhom?: string): SuccessScreen | undefined {
  const { bought, totals, method } = press;
  const { appointmentId = '', programSubscriptionId = '' } = outcome;
  const isFree = outcome.state === 'paid' && outcome.isFree;
  const charged = isFree ? 0 : totals.total;
  // Instalments are still to be paid.
  const price = method === 'tabby' || method === 'tamara' ? 0 : charged;
  switch (bought.kind) {
    case 'scheduled': {
      const { slot, duration, selectedPackage, transferredAppointment } = bought;
      if (isInsuredSession(press)) {
        const params = { appointmentId, duration: duration.duration, date: startOf(slot), cost: charged };
        return { name: 'insuranceRequestStatus', params };
      }
      return success({
        appointmentId,
        appointmentsCount: selectedPackage.numberOfAppointments,
        price,
        appointmentTime: `${slot.dateLabel} • ${slot.from}`,
        isTransferred: Boolean(transferredAppointment),
        forWhom,
      });
    }
    case 'program':
      return success({
        appointmentId,
        price,
        forWhom,
        dateLabel: bought.slot.dateLabel,
        programId: bought.program.id,
        programName: bought.program.name,
        mileStonesLabel: bought.program.mileStonesLabel,
        programSubscriptionId,
        title: strings.programBooked_HopeYouAreWell,
      });
    case 'insuranceFollowUp':
      return success({
        appointmentId,
        appointmentsCount: 1,
        price: charged,
        appointmentTime: `${bought.slot.dateLabel} • ${bought.slot.from}`,
      });
    case 'laboratory':
      return success({ ziriduData: bought.ziriduData, price: charged });
    case 'event':
    case 'supportGroup':
      return success({ event: bought.event, price, title: strings.joinedSuccessfully });
    case 'course':
      return success({ course: bought.course, price, title: strings.joinedSuccessfully });
    default:
      return undefined;
  }
}
