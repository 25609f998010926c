import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { forgetRinging } from '@/calls/session';
import { useNoWayBack } from '@/calls/use-no-way-back';
import { useRemoveScreen } from '@/calls/use-remove-screen';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { getAndRequestCameraPermission, getAndRequestMicPermission } from '@/foundation/permissions';
import { store, useAppSelector } from '@/foundation/store';

/** The call that rings, until the patient has answered or declined it or its session is over. */
export function useRingingCall() {
  const { callType, isFromAdmin = false, callLogId } = useRouteParams<'incoming-call-screen'>();
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<'mic' | 'camera'>('mic');
  const navigation = useRootNavigation();
  const remove = useRemoveScreen();
  useNoWayBack();

  /** Answered, declined or over. */
  const isSettled = useRef(false);
  const isAnswering = useRef(false);
  const leave = useEffectEvent(() => {
    isSettled.current = true;
    remove();
  });
  const isRinging = useAppSelector(({ callAppointment: { appointment, isFromAdmin: isSupport } }) =>
    isFromAdmin ? isSupport : appointment !== null,
  );
  useEffect(() => {
    if (!isRinging && !isSettled.current) leave();
  }, [isRinging]);
  useEffect(
    () => () => {
      // A call that nobody can answer any more would keep all later ones from ringing.
      if (!isSettled.current) forgetRinging();
    },
    [],
  );

  const decline = () => {
    isSettled.current = true;
    forgetRinging();
    remove();
  };

  const askInSettings = (type: 'mic' | 'camera') => {
    setPermissionType(type);
    setShowPermissionModal(true);
  };
  const answer = async () => {
    if (isAnswering.current) return;
    isAnswering.current = true;
    const isHeard = await getAndRequestMicPermission();
    if (isHeard && !(await getAndRequestCameraPermission())) askInSettings('camera');
    isAnswering.current = false;
    if (!isHeard) return askInSettings('mic');
    // The session may have ended with the device's question open.
    if (isSettled.current) return;
    isSettled.current = true;
    const { auth, callAppointment } = store.getState();
    const channelName = isFromAdmin ? `admin${auth.user?.user?.id}` : callAppointment.appointment?.id;
    // Back to a call that is held already, else in place of this screen.
    navigation.popTo('call-screen', { channelName, callType, isFromAdmin, callLogId });
  };

  return {
    callType,
    isFromAdmin,
    answer,
    decline,
    showPermissionModal,
    setShowPermissionModal,
    permissionType,
  };
}
