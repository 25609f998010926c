import { getCurrentRoute, navigate } from '@/foundation/navigation';
import { type AppointmentRecord, store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { calculateSharedKey } from './encryption/calculate-shared-key';

/** Opens the chat of a session from a card, unless the patient has gone somewhere else by the time it can open. */
export async function openSessionChat(appointment: AppointmentRecord) {
  const { _id: appointmentId, consultant } = appointment;
  const consultantId = consultant?._id;
  if (!appointmentId || !consultantId) return;
  const from = getCurrentRoute()?.name;
  const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
  if (getCurrentRoute()?.name !== from) return;
  void store.dispatch(setCurrentAppointment(appointment));
  navigate('chat-screen', { appointmentId, consultantId, sharedKey });
}
