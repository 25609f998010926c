import { setCallAppointment, holdCalled } from '@/calls/held-call/set-call-appointment';
import { endLostCall, heldChannel } from '@/calls/session';
import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { crashReports, supportMessaging } from '@/platform/sinks';

export const channelOf = (appointmentId: string | undefined, isFromAdmin: boolean, userId?: string) =>
  isFromAdmin ? `admin${userId}` : appointmentId;

type AcceptedCall = {
  isAudio: boolean;
  appointmentId?: string;
  isFromAdmin: boolean;
  userId: string;
  callLogId?: string;
  consultantName?: string;
};

/** Opens a call that was answered outside the app, unless it `isOver` by then, and tells whether it has. */
export async function handleAcceptCall(call: AcceptedCall, isOver = () => false): Promise<boolean> {
  const { isAudio, appointmentId, isFromAdmin, userId, callLogId, consultantName } = call;
  const callType = isFromAdmin || isAudio ? 'audio' : 'video';
  const channelName = channelOf(appointmentId, isFromAdmin, userId);
  await endLostCall();
  if (isOver()) return false;
  if (isFromAdmin) store.dispatch(setCallAppointment(null, true, callType, callLogId));
  else if (appointmentId) holdCalled({ appointmentId, callType, consultantName });
  else {
    crashReports.captureError(new Error('handleAcceptCall error: the push names no appointment'));
    showAlert(strings.someThingWentWrong);
    return false;
  }
  const isHeld = heldChannel() === channelName;
  supportMessaging.hide();
  navigate('call-screen', { channelName, callType, isFromAdmin, callLogId }, { pop: isHeld });
  return true;
}
