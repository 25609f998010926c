import { holdCalled, isCallInFront, isPastCall, setCallAppointment } from '@/calls/held-call';
import { endLostCall } from '@/calls/session';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { signedInPatient } from '@/foundation/here';
import { getCurrentRoute, navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { patiently, readAnew, refreshAppointments } from '@/server/appointments';
import { consultantInCache, fetchConsultant } from '@/server/consultants';
import { openInsuranceRequest, openSessionDetails, sessionChatOpener } from '@/shared/sessions/open';
import { openConsultantProfile } from '../open-consultant';
import { type PushPayload } from './payload';

/**
 * Makes a function that looks something up and then opens it. It opens nothing if the look-up fails, if the
 * patient has signed out meanwhile, or if it would cover a call.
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
  return appointment.isInPersonSession ? undefined : sessionChatOpener(appointment);
});

export const goToInsuranceScheduleAppointment = opener(async (appointmentId?: string) => {
  if (!appointmentId) return;
  // Otherwise the lists would still show the session as it was before the insurer's answer.
  refreshAppointments();
  const appointment = await appointmentForInsurance(appointmentId);
  return () => openInsuranceRequest(appointment);
});

export const goToAppointmentDetails = opener(async (appointmentId?: string) => {
  if (!appointmentId) return;
  const appointment = await readAnew(appointmentId);
  return appointment.isInPersonSession ? undefined : () => openSessionDetails(appointment);
});

export const goToConsultantProfile = opener(async (consultantId?: string) => {
  if (!consultantId) return;
  const open = () => openConsultantProfile(consultantId);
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

function chatOnScreen(): { appointmentId?: string } | undefined {
  const route = getCurrentRoute();
  return route?.name === 'chat-screen' ? (route.params ?? {}) : undefined;
}

export const isAnyChatOpen = () => Boolean(chatOnScreen());

/** A message without an appointment has no chat. This is true for it if no chat is open. */
export const isChatOpen = (appointmentId?: string) => chatOnScreen()?.appointmentId === appointmentId;

export function openOtherChat(appointmentId?: string) {
  if (!isChatOpen(appointmentId)) void goToChat(appointmentId);
}

/** Lets a call ring, unless its push is old or the patient is in a call with a consultant. */
export async function ringInApp(payload: PushPayload) {
  const { action, appointmentId, callLogId, consultantName, sentAt } = payload;
  if (isPastCall(sentAt)) return;
  await endLostCall();
  if (store.getState().callAppointment.appointment) return;
  if (action === 'new_call_to_patient') goToIncomingCallScreen(undefined, 'audio', true, callLogId);
  else {
    const callType = action === 'video' ? 'video' : 'audio';
    goToIncomingCallScreen(appointmentId, callType, false, undefined, consultantName);
  }
}
