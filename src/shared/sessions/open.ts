import { useClock } from '@/foundation/clock';
import { rememberPlace } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord, store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { lacksApproval, mayBeCancelled, sessionStart, useCancelReasons } from '@/server/appointments';
import { calculateSharedKey } from '@/shared/encryption/calculate-shared-key';

/**
 * Gives a function that opens the chat of a session, once its key is known. For pushes, which look the
 * session up first. Undefined without a consultant. `pop` goes back to an open chat instead of opening
 * another one.
 */
export async function sessionChatOpener(appointment: AppointmentRecord, options?: { pop?: boolean }) {
  const { _id: appointmentId, consultant } = appointment;
  const consultantId = consultant?._id;
  if (!appointmentId || !consultantId) return undefined;
  const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
  return () => {
    // Setting it again would load its prescription again, and redraw the screens that show it.
    if (store.getState().currentAppointment.appointment?._id !== appointmentId) {
      void store.dispatch(setCurrentAppointment(appointment));
    }
    navigate('chat-screen', { appointmentId, consultantId, sharedKey }, options);
  };
}

/** Opens the chat of a session after a tap, unless the patient has gone on to something else meanwhile. */
export async function openSessionChat(...session: Parameters<typeof sessionChatOpener>) {
  const isStillHere = rememberPlace();
  const open = await sessionChatOpener(...session);
  if (isStillHere()) open?.();
}

/** Opens the page of a session. If it is open already, it reads the session again: a push tells of news. */
export function openSessionDetails(appointment: AppointmentRecord) {
  void store.dispatch(setCurrentAppointment(appointment));
  navigate('appointment-details', {
    appointmentId: appointment._id,
    consultantId: appointment.consultant?._id,
  });
}

/** Opens what the insurer says about a session that it has to approve. */
export function openInsuranceRequest(appointment: AppointmentRecord) {
  const { duration, insurancePreAuthRequestStatus, insurancePreAuthRequestRejectionReason } = appointment;
  navigate('insuranceRequestStatus', {
    appointmentId: appointment._id,
    duration,
    date: sessionStart(appointment),
    insurancePreAuthRequestStatus,
    insurancePreAuthRequestRejectionReason,
  });
}

/** Opens what the patient needs to see first: the insurer's approval if it is missing, or else the page. */
export function openSession(appointment: AppointmentRecord) {
  const { type, status = 'pending', insurancePreAuthRequestStatus } = appointment;
  // Once a session is over, nobody needs to ask any more. An answer that came before is still told.
  const hasNews = Boolean(insurancePreAuthRequestStatus) || ['pending', 'on-going'].includes(status);
  if (lacksApproval(appointment) && type !== 'instant' && hasNews) openInsuranceRequest(appointment);
  else openSessionDetails(appointment);
}

/** Opens the reasons for cancelling a session. Undefined if it can't be cancelled any more. */
export function useCancelling(appointment: AppointmentRecord | null) {
  const { data: cancelReasons = [] } = useCancelReasons();
  const isOffered = useClock(
    (now) => Boolean(appointment) && mayBeCancelled(appointment!, cancelReasons, now),
  );
  if (!appointment || !isOffered) return undefined;
  return () =>
    navigate('ChatCancelAppointmentScreen', {
      cancelReasons,
      appointmentStartsAt: sessionStart(appointment),
      appointmentID: appointment._id,
    });
}
