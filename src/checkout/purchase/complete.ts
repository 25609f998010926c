import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { store } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { strings } from '@/foundation/strings';
import { appointmentsKey, upcomingAppointmentsKey } from '@/server/appointments';
import { markCourseJoined } from '@/server/courses';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { NotifService } from '@/server/notifications';
import { queryClient } from '@/server/query';
import { redeemableCashbackKey, walletKey } from '@/server/wallet';
import { type PurchaseKind } from '../state/recognise';
import { chechFirstPaidAppointmentToUpdateUser } from './first-paid';
import { type Press } from './press';
import { reportedPayment } from './reported';

const SESSIONS: PurchaseKind[] = ['scheduled', 'program', 'instant', 'insuranceInstant', 'insuranceFollowUp'];

export const isSession = ({ bought }: Press) => SESSIONS.includes(bought.kind);

/** Where the patient finds what was bought. */
const placeOf = (press: Press) => (isSession(press) ? strings.yourAppointments : strings.yourTransactions);

export const notConfirmed = (press: Press) => strings.paymentNotConfirmed(placeOf(press));

/** Reads anew, without keeping anybody waiting, what a purchase may have changed: paid, refused or unknown. */
export function refreshAfter(press: Press) {
  const changed = [
    walletKey(),
    redeemableCashbackKey(),
    ...(isSession(press) ? [upcomingAppointmentsKey(), appointmentsKey('pending', 1)] : []),
  ];
  for (const queryKey of changed) void queryClient.invalidateQueries({ queryKey });
}

function forgetOrigin({ bought, initialAppointmentTag: tag }: Press) {
  const isFlow = tag === 'FLOW_A' || tag === 'FLOW_B';
  if (bought.kind === 'scheduled') store.dispatch(resetClinic());
  const isSent = ['program', 'instant'].includes(bought.kind) || (bought.kind === 'scheduled' && !isFlow);
  if (tag && isSent) store.dispatch(resetAppointmentTag());
}

const completed = new WeakSet<Press>();

/** What follows every paid purchase, once: whether the reply, the bank or the appointment told of it first. */
export function completePurchase(press: Press) {
  if (completed.has(press)) return;
  completed.add(press);
  const { bought } = press;
  if (bought.kind === 'course') markCourseJoined(bought.course._id);
  // Whatever opens next asks anew, as after every write.
  void queryClient.invalidateQueries({ refetchType: 'none' });
  refreshAfter(press);
  if (bought.kind === 'halvioPlus' || press.totals.cost === 0) {
    void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey() });
  }
  forgetOrigin(press);
  report(checkoutEvents.paid, reportedPayment(press));
  if (isSession(press)) void chechFirstPaidAppointmentToUpdateUser(press);
}

const told = new WeakSet<Press>();

/** For a patient who has left the payment screen in the meantime. */
export function tellPaid(press: Press) {
  if (told.has(press)) return;
  told.add(press);
  const text = strings.findItIn(placeOf(press));
  NotifService.showLocalNotification(undefined, strings.paymentArrived, text);
}
