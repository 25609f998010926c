import { useChatContext } from '@/chat/chat-context';
import { useRef } from 'react';
import { canCall } from '@/calls/can-call';
import { setCallAppointment } from '@/calls/held-call';
import { setMissedCallMessage } from '@/calls/session';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { getAndRequestCameraPermission, getAndRequestMicPermission } from '@/foundation/permissions';
import { serverNow } from '@/foundation/server-time';
import { store, useAppDispatch } from '@/foundation/store';
import { type CallType } from '@/foundation/store/slices/call-appointment';

/** Calls the consultant. What stands in the way of it opens its own sheet of the chat. */
export function useChatCall() {
  const chat = useChatContext();
  const { appointment, velmorAppointment } = chat;
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  /** The device's question can stay open for long, and a second press must not call twice. */
  const isAsking = useRef(false);

  const mayUse = async (permission: 'mic' | 'camera') => {
    const [isGranted, ask, setGranted] = {
      mic: [chat.micPermission, getAndRequestMicPermission, chat.setMicPermission] as const,
      camera: [chat.cameraPermission, getAndRequestCameraPermission, chat.setCameraPermission] as const,
    }[permission];
    if (isGranted) return true;
    if (await ask()) {
      setGranted(true);
      return true;
    }
    chat.setPermissionType(permission);
    chat.setShowPermissionModal(true);
    return false;
  };

  const start = async (callType: CallType) => {
    if (!canCall()) return;
    const held = store.getState().callAppointment;
    if (held.appointment?._id === appointment._id) {
      // Back into the call that goes on already.
      const call = { channelName: appointment.id, callType: held.callType };
      return navigation.navigate('call-screen', call, { pop: true });
    }
    // Calls end sooner than the session where the servers say so.
    const end = velmorAppointment?.callEndTime ?? Infinity;
    if (serverNow() > end) return chat.setShowWarningVelmorModal(true);
    // The servers may go on calling a session running after its end, and the call would close at once.
    const isOver = serverNow() > (appointment.end_time ?? Infinity);
    if (appointment.status !== 'on-going' || isOver) return chat.setShowWarningModal(true);
    if (!(await mayUse('mic'))) return;
    if (callType === 'video' && !(await mayUse('camera'))) return;
    // The patient may have left the chat with the question open.
    if (!navigation.isFocused()) return;
    setMissedCallMessage(callType === 'audio', appointment);
    dispatch(setCallAppointment(appointment, false, callType));
    navigation.navigate('call-screen', { channelName: appointment.id, callType });
  };

  return async (callType: CallType) => {
    if (isAsking.current) return;
    isAsking.current = true;
    await start(callType).finally(() => {
      isAsking.current = false;
    });
  };
}
