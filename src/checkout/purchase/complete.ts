import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { navigationRef } from '@/foundation/navigation';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { strings } from '@/foundation/strings';
import { keepUnsaved } from '@/foundation/unsaved';
import { asRecord, asText } from '@/server/app-types';
import { latestPendingAppointmentKey, upcomingAppointmentsKey } from '@/server/appointments';
import { markCourseJoined } from '@/server/courses';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { redeemableCashbackKey, walletKey } from '@/server/wallet';
import { INSTANT_CHOICES } from '../routes';
import { forgetChoices } from '../state/kept-choices';
import { type PurchaseKind } from '../state/recognise';
import { chechFirstPaidAppointmentToUpdateUser } from './first-paid';
import { type Press } from './press';
import { reportedPayment } from './reported';

/** What has to be known of a purchase when it is paid, perhaps after a restart. It holds no complaint and no token. */
export type Receipt = ReturnType<typeof reportedPayment> & {
  courseId?: string;
  /** Of the home tab's parameters. */
  groupType?: string;
  /** Known from the server's reply on. */
  appointmentId?: string;
};

function homeParameters() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const tabs = state?.routes.find(({ name }) => name === 'home-bottom-tabs')?.state;
  return asRecord(tabs?.routes.find(({ name }) => name === TabsLabel.HOME)?.params);
}

export const receiptOf = (press: Press): Receipt => ({
  ...reportedPayment(press),
  courseId: press.bought.kind === 'course' ? press.bought.course._id : undefined,
  groupType: asText(homeParameters().groupType) || undefined,
});

type OfKind = { kind: PurchaseKind };

const SESSIONS: PurchaseKind[] = ['scheduled', 'program', 'instant', 'insuranceInstant', 'insuranceFollowUp'];

export const isSession = ({ kind }: OfKind) => SESSIONS.includes(kind);

/** Where the patient finds what was bought. */
export const placeOf = (bought: OfKind) =>
  isSession(bought) ? strings.yourAppointments : strings.yourTransactions;

export const notConfirmed = (bought: OfKind) => strings.paymentNotConfirmed(placeOf(bought));

/** Reads anew, without keeping anybody waiting, what a purchase may have changed: paid, refused or unknown. */
export function refreshAfter(bought: OfKind) {
  const changed = [
    walletKey(),
    redeemableCashbackKey(),
    ...(isSession(bought) ? [upcomingAppointmentsKey(), latestPendingAppointmentKey()] : []),
  ];
  for (const queryKey of changed) void queryClient.invalidateQueries({ queryKey });
}

/** What follows every paid purchase, whether the reply, the bank or the appointment told of it. */
export function completePurchase(receipt: Receipt) {
  if (receipt.courseId) markCourseJoined(receipt.courseId);
  if (receipt.kind === 'instant') keepUnsaved(INSTANT_CHOICES, undefined);
  if (receipt.kind === 'halvioPlus' || receipt.cost === 0) {
    void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey() });
  }
  report(checkoutEvents.paid, receipt);
  if (!isSession(receipt)) return;
  forgetChoices();
  void chechFirstPaidAppointmentToUpdateUser(receipt);
}
