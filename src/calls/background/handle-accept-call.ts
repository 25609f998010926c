import { setCallAppointment } from '@/calls/held-call/set-call-appointment';
import { heldChannel } from '@/calls/session';
import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { showAlert } from '@/platform/alert';
import { crashReports } from '@/platform/sinks';
import { getAppointmentById, patiently } from '@/server/appointments';
import { errorText } from '@/server/failures';

const calledAppointment = patiently(getAppointmentById);

export const channelOf = (appointmentId: string | undefined, isFromAdmin: boolean, userId?: string) =>
  isFromAdmin ? `admin${userId}` : appointmentId;

/** Opens a call that was answered outside the app, unless it `isOver` by then, and tells whether it has. */
export async function handleAcceptCall(
  isAudio: boolean,
  appointmentId: string | undefined,
  isFromAdmin: boolean,
  userId: string,
  callLogId: string | undefined,
  isOver = () => false,
): Promise<boolean> {
  const callType = isFromAdmin || isAudio ? 'audio' : 'video';
  const channelName = channelOf(appointmentId, isFromAdmin, userId);
  try {
    const appointment = isFromAdmin ? null : await calledAppointment(appointmentId ?? '');
    if (isOver()) return false;
    store.dispatch(setCallAppointment(appointment, isFromAdmin, callType, callLogId));
    const isHeld = heldChannel() === channelName;
    navigate('call-screen', { channelName, callType, isFromAdmin, callLogId }, { pop: isHeld });
    return true;
  } catch (error) {
    // The failure itself holds the whole request, and with it the patient's token.
    crashReports.captureError(new Error(`handleAcceptCall error: ${(error as Error).message}`));
    if (!isOver()) showAlert(errorText(error));
    return false;
  }
}
