import { report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { store } from '@/foundation/store';
import { getFirstPaidAppointment } from '@/server/checkout';
import { queryClient } from '@/server/query';
import { giftPromoCodeValidateKey } from '@/server/wallet';

import { type reportedPayment } from './reported';

const patient = () => store.getState().auth.user?.user;

/** Learns whether the patient has paid for the first time: some offers are for those who haven't. Never fails. */
export async function chechFirstPaidAppointmentToUpdateUser(
  payment: ReturnType<typeof reportedPayment>,
): Promise<void> {
  const before = patient();
  if (!before || before.firstPaidAppointment) return;
  const firstPaidAppointment = await getFirstPaidAppointment().catch(() => '');
  const now = patient();
  if (!firstPaidAppointment || now?.id !== before.id || now.firstPaidAppointment) return;
  report(checkoutEvents.firstPaid, payment);
  store.dispatch({ type: 'update-user-info', payload: { firstPaidAppointment } });
  void queryClient.invalidateQueries({ queryKey: giftPromoCodeValidateKey() });
}
