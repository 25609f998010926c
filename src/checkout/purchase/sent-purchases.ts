import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { signedInPatient } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { slotInServerTime } from '@/foundation/schedule';
import { store } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { strings } from '@/foundation/strings';
import { keepUnsaved } from '@/foundation/unsaved';
import { asRecord, asText } from '@/server/app-types';
import {
  appointmentsCountKey,
  getAppointmentById,
  latestPendingAppointmentKey,
  upcomingAppointmentsKey,
} from '@/server/appointments';
import { getFirstPaidAppointment } from '@/server/checkout';
import { SERVER_PATH } from '@/server/client';
import { getCourseById, markCourseJoined } from '@/server/courses';
import { markEventJoined, readEventAnew } from '@/server/events';
import { getHalvioPlusSubscriptionApi, halvioPlusSubscriptionKey, readUsageSoon } from '@/server/membership';
import { readWalletTransaction, sentPayments } from '@/server/payments';
import { SENT_PURCHASES } from '@/server/payments/kept-under';
import { myProgramsKey } from '@/server/programs';
import { queryClient } from '@/server/query';
import { redeemableCashbackKey, walletKey, giftPromoCodeValidateKey } from '@/server/wallet';
import { INSTANT_CHOICES, type PurchaseKind, type Bought, type ChosenSlot } from '@/shared/purchase';
import { awaitSpecialist, forgetSeen } from '@/shared/sessions/awaited';
import { forgetChoices } from '../state/kept-choices';
import { type Press } from './request-of';

/** What has to be known of a purchase when it is paid, perhaps after a restart. It holds no complaint and no token. */
type Receipt = ReturnType<typeof reportedPayment> & {
  courseId?: string;
  eventId?: string;
  /** One of the home tab's parameters. */
  groupType?: string;
};

/** Purchases that were sent and aren't known to be paid. */
export const sentPurchases = sentPayments<Receipt>({
  storedAs: SENT_PURCHASES,
  node: 'wallet-transactions',
  read: readWalletTransaction,
  isBooked: ({ receipt, appointmentId }) => isThere(receipt, appointmentId).catch(() => false),
  // All sessions count as the same purchase, but a free one never as one that costs something.
  isLike: (one, other) =>
    !one.total === !other.total && (one.kind === other.kind || (isSession(one) && isSession(other))),
  refresh: refreshAfter,
  onPaid: completePurchase,
  words: (receipt) => ({ place: isSession(receipt) ? strings.yourAppointments : strings.yourTransactions }),
});

/** Whether the patient has what was bought. The bank's word may never come, or reach only some kinds of purchase. */
async function isThere({ kind, courseId, eventId }: Receipt, appointmentId?: string): Promise<boolean> {
  if (courseId) return (await getCourseById(courseId)).hasJoined;
  if (eventId) return (await readEventAnew(eventId)).isSubscribed;
  if (kind === 'halvioPlus') {
    const usage = await getHalvioPlusSubscriptionApi();
    return Boolean(usage && !usage.expired);
  }
  if (!appointmentId || !isSession({ kind })) return false;
  return (await getAppointmentById(appointmentId)).appointment_status === 'is-paid';
}

function homeParameters() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const tabs = state?.routes.find(({ name }) => name === 'home-bottom-tabs')?.state;
  return asRecord(tabs?.routes.find(({ name }) => name === TabsLabel.HOME)?.params);
}

export const receiptOf = (press: Press): Receipt => ({
  ...reportedPayment(press),
  courseId: press.bought.kind === 'course' ? press.bought.course._id : undefined,
  eventId: 'event' in press.bought ? press.bought.event?.id : undefined,
  groupType: asText(homeParameters().groupType) || undefined,
});

type OfKind = { kind: PurchaseKind };

const SESSIONS: PurchaseKind[] = ['scheduled', 'program', 'instant', 'insuranceInstant', 'insuranceFollowUp'];

export const isSession = ({ kind }: OfKind) => SESSIONS.includes(kind);

/** Reads again, in the background, what a purchase may have changed: paid, refused or unknown. */
function refreshAfter(bought: OfKind) {
  const changed = [
    walletKey(),
    redeemableCashbackKey(),
    // The count tells whether the home still offers a free first session.
    ...(isSession(bought)
      ? [upcomingAppointmentsKey(), latestPendingAppointmentKey(), appointmentsCountKey()]
      : []),
    ...(bought.kind === 'program' ? [myProgramsKey()] : []),
  ];
  for (const queryKey of changed) void queryClient.invalidateQueries({ queryKey });
}

/** What follows every paid purchase, whether the reply, the bank or the appointment told of it. */
function completePurchase(receipt: Receipt, appointmentId?: string) {
  const isInstant = receipt.kind === 'instant' || receipt.kind === 'insuranceInstant';
  if (isInstant && appointmentId) awaitSpecialist(appointmentId);
  else if (isSession(receipt)) forgetSeen();
  if (receipt.courseId) markCourseJoined(receipt.courseId);
  if (receipt.eventId) markEventJoined(receipt.eventId);
  if (receipt.kind === 'instant') keepUnsaved(INSTANT_CHOICES, undefined);
  if (receipt.kind === 'halvioPlus') {
    void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey() });
  }
  // The membership may have paid for it.
  if (receipt.cost === 0) readUsageSoon();
  report(checkoutEvents.paid, receipt);
  forgetOrigin(receipt);
  if (!isSession(receipt)) return;
  forgetChoices();
  void chechFirstPaidAppointmentToUpdateUser(receipt);
}

/** How the booking began has done its work once the session is paid. */
function forgetOrigin({ kind, tag }: Receipt) {
  const isFlow = tag === 'FLOW_A' || tag === 'FLOW_B';
  if (kind === 'scheduled') store.dispatch(resetClinic());
  const isSent = ['program', 'instant'].includes(kind) || (kind === 'scheduled' && !isFlow);
  if (tag && isSent) store.dispatch(resetAppointmentTag());
}

const MINUTE = 60_000;

/** When a session starts. */
export function startOf(slot: ChosenSlot) {
  const { date, slot: minute } = slotInServerTime(slot);
  return new Date(Date.parse(date) + minute * MINUTE).toISOString();
}

function host([first]: { name?: string; profile_image?: string }[] = []) {
  const picture = first?.profile_image;
  return { consultantName: first?.name, consultantImage: picture && `${SERVER_PATH}assets/${picture}` };
}

function detailsOf(bought: Bought) {
  switch (bought.kind) {
    case 'scheduled':
      return {
        consultantName: bought.consultant.name,
        consultantImage: bought.consultant.profileImage,
        consultantType: bought.consultant.typeIdName,
        minutes: bought.duration?.duration,
        start: startOf(bought.slot),
      };
    case 'program':
      return {
        title: bought.program.name,
        consultantName: bought.consultant.name,
        consultantImage: bought.consultant.profileImage,
      };
    case 'instant':
      return { minutes: bought.duration, consultantType: bought.consultantType };
    case 'insuranceFollowUp':
      return { minutes: bought.duration };
    case 'event':
    case 'supportGroup':
      return { title: bought.event.title, ...host(bought.event.consultants) };
    case 'course':
      return { title: bought.course.title, ...host(bought.course.consultants) };
    default:
      return {};
  }
}

/** What the outside services may know of a purchase: field by field, never the purchase itself. */
export const reportedPurchase = (bought: Bought, cost = 0) => ({
  kind: bought.kind,
  cost,
  ...detailsOf(bought),
});

const slotOf = ({ dateValue, fromValue, toValue }: ChosenSlot) => ({
  dateV3: dateValue,
  startSlot: fromValue,
  endSlot: toValue,
});

export const reportedPayment = ({ bought, totals, ...press }: Press) => ({
  ...reportedPurchase(bought, totals.cost),
  total: totals.total,
  discount: totals.discount,
  coupon: press.coupon,
  isWalletUsed: press.isWalletUsed,
  method: press.method,
  chosenMethod: press.chosenMethod,
  ...('slot' in bought && slotOf(bought.slot)),
  tag: press.initialAppointmentTag,
  treatmentPlanId: bought.kind === 'program' ? bought.programTreatmentPlanId : undefined,
});

/** Learns whether the patient has paid for the first time: some offers are for those who haven't. Never fails. */
export async function chechFirstPaidAppointmentToUpdateUser(
  payment: ReturnType<typeof reportedPayment>,
): Promise<void> {
  const before = signedInPatient();
  if (!before || before.firstPaidAppointment) return;
  const firstPaidAppointment = await getFirstPaidAppointment().catch(() => '');
  const now = signedInPatient();
  if (!firstPaidAppointment || now?.id !== before.id || now.firstPaidAppointment) return;
  report(checkoutEvents.firstPaid, payment);
  store.dispatch({ type: 'update-user-info', payload: { firstPaidAppointment } });
  void queryClient.invalidateQueries({ queryKey: giftPromoCodeValidateKey() });
}
