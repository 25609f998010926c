import { store } from '@/foundation/store';
import { goToIncomingCallScreen } from './go-to';
import { type PushPayload } from './payload';

/** Lets a call ring, unless the patient is in a call with a consultant. */
export function ring({ action, appointmentId, callLogId }: PushPayload) {
  if (store.getState().callAppointment.appointment) return;
  if (action === 'new_call_to_patient') void goToIncomingCallScreen(undefined, 'audio', true, callLogId);
  else void goToIncomingCallScreen(appointmentId, action === 'video' ? 'video' : 'audio');
}
