import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { stopRinging } from '@/calls/background';
import { followCaller, RINGS_FOR } from '@/calls/background/follow-caller';
import { channelOf } from '@/calls/background/handle-accept-call';
import { forgetRinging, heldChannel, watchHeldChannel } from '@/calls/session';
import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { useNoWayBack } from '@/calls/use-no-way-back';
import { useUserId } from '@/foundation/here';
import { useRemoveScreen, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { getAndRequestCameraPermission, getAndRequestMicPermission } from '@/foundation/permissions';
import { useAppSelector } from '@/foundation/store';
import { askForHeadset } from '@/platform/call-engine';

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
  const isStored = useAppSelector(({ callAppointment: { appointment, isFromAdmin: isSupport } }) =>
    isFromAdmin ? isSupport : appointment !== null,
  );
  const appointment = useCallAppointment();
  const userId = useUserId();
  const channelName = channelOf(appointment?.id, isFromAdmin, userId);
  // An iPhone has a call screen of its own, on which the patient may have answered.
  const isHeld = useSyncExternalStore(watchHeldChannel, heldChannel) === channelName;
  const isRinging = isStored && !isHeld;
  useEffect(() => {
    if (!isRinging && !isSettled.current) leave();
  }, [isRinging]);
  useEffect(
    () => () => {
      // Left in the store, a call without its screen would keep all later ones from ringing.
      if (!isSettled.current) forgetRinging();
    },
    [],
  );

  // Nothing else leads away from here, so the screen must not outlast the caller.
  const giveUp = useEffectEvent(() => {
    if (!isSettled.current) forgetRinging();
  });
  // Who is answering has another minute: they may still have to allow the microphone, perhaps in the settings.
  const lookAgain = useEffectEvent(() => {
    if (!isAnswering.current && !showPermissionModal) giveUp();
  });
  const appointmentId = appointment?._id;
  useEffect(() => {
    const timer = setInterval(() => lookAgain(), RINGS_FOR);
    const stop =
      appointmentId && userId && !isFromAdmin
        ? followCaller(
            appointmentId,
            userId,
            () => giveUp(),
            () => clearInterval(timer),
          )
        : undefined;
    return () => {
      clearInterval(timer);
      stop?.();
    };
    // Customer service may call again while this still rings.
  }, [isFromAdmin, appointmentId, userId, callLogId]);

  const decline = () => {
    isSettled.current = true;
    stopRinging(channelName);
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
    if (isHeard) await askForHeadset().catch(() => {});
    isAnswering.current = false;
    if (!isHeard) return askInSettings('mic');
    // The session may have ended with the device's question open.
    if (isSettled.current) return;
    isSettled.current = true;
    stopRinging(channelName);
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
