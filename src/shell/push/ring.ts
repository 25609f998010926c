import { endLostCall } from '@/calls/session';
import { store } from '@/foundation/store';
import { goToIncomingCallScreen } from './go-to';
import { type PushPayload } from './payload';

/** Lets a call ring, unless the patient is in a call with a consultant. */
export async function ring({ action, appointmentId, callLogId, consultantName }: PushPayload) {
  await endLostCall();
  if (store.getState().callAppointment.appointment) return;
  if (action === 'new_call_to_patient') goToIncomingCallScreen(undefined, 'audio', true, callLogId);
  else {
    const callType = action === 'video' ? 'video' : 'audio';
    goToIncomingCallScreen(appointmentId, callType, false, undefined, consultantName);
  }
}
