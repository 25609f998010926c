import { calculateSharedKey } from '@/chat';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { getCurrentRoute, navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { patiently, readAnew, sessionStart } from '@/server/appointments';
import { consultantInCache, fetchConsultant } from '@/server/consultants';
import { signedInPatient } from '@/shell/links/signed-in';
import { holdCalled, isCallInFront, setCallAppointment } from '@/calls/held-call';

/**
 * Makes an opener of something that has to be looked up first. Nobody waits for it and nobody hears of a failure.
 * When the patient has signed out in the meantime, nothing opens for whoever uses the device next, and nothing covers
 * a call that has come.
 */
const opener =
  <Given extends unknown[]>(lookUp: (...given: Given) => Promise<(() => void) | undefined>) =>
  async (...given: Given) => {
    const patientId = signedInPatient()?.id;
    const open = await lookUp(...given).catch(() => undefined);
    if (patientId && patientId === signedInPatient()?.id && !isCallInFront()) open?.();
  };

const appointmentForChat = patiently(readAnew);
const appointmentForInsurance = patiently(readAnew);

export const goToChat = opener(async (appointmentId?: string) => {
  if (!appointmentId) return;
  const appointment = await appointmentForChat(appointmentId);
  const consultantId = appointment.consultant?._id;
  if (appointment.isInPersonSession || !consultantId) return;
  const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
  return () => {
    void store.dispatch(setCurrentAppointment(appointment));
    navigate('chat-screen', { appointmentId: appointment._id, consultantId, sharedKey });
  };
});

export const goToInsuranceScheduleAppointment = opener(async (appointmentId?: string) => {
  if (!appointmentId) return;
  const appointment = await appointmentForInsurance(appointmentId);
  const { duration, insurancePreAuthRequestStatus, insurancePreAuthRequestRejectionReason } = appointment;
  return () =>
    navigate('insuranceRequestStatus', {
      appointmentId,
      duration,
      date: sessionStart(appointment),
      insurancePreAuthRequestStatus,
      insurancePreAuthRequestRejectionReason,
    });
});

export const goToAppointmentDetails = opener(async (appointmentId?: string) => {
  if (!appointmentId) return;
  const appointment = await readAnew(appointmentId);
  if (appointment.isInPersonSession) return;
  const consultantId = appointment.consultant?._id;
  return () => {
    const shown = store.getState().currentAppointment.appointment?._id;
    // Read anew even where it is open already: the message tells of something that has just come.
    void store.dispatch(setCurrentAppointment(appointment));
    if (getCurrentRoute()?.name === 'appointment-details' && shown === appointmentId) return;
    // Open details show another session only when they are told which.
    navigate('appointment-details', { appointmentId, consultantId });
  };
});

export const goToConsultantProfile = opener(async (consultantId?: string) => {
  if (!consultantId) return;
  const open = () => navigate('consultant-profile', { id: consultantId });
  if (consultantInCache(consultantId)) return open;
  await fetchConsultant(consultantId);
  return () => {
    report(consultantEvents.profileFetched);
    open();
  };
});

/** A call from customer service belongs to no appointment. */
export function goToIncomingCallScreen(
  appointmentId: string | undefined,
  callType: CallType,
  isFromAdmin = false,
  callLogId?: string,
  consultantName?: string,
) {
  if (isFromAdmin) {
    store.dispatch(setCallAppointment(null, true, 'audio', callLogId));
    navigate('incoming-call-screen', { callType, isFromAdmin: true, callLogId });
  } else if (appointmentId) {
    holdCalled({ appointmentId, callType, consultantName });
    navigate('incoming-call-screen', { callType });
  }
}

export function goToProgramPage(programId?: string) {
  if (programId) navigate('program-details', { programId });
}

export function goToEventPage(eventId?: string) {
  if (eventId) navigate('mettingdetails', { eventId });
}
