import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { callLevels, endCall, heldChannel, sendWanted, startCall, watchHeldChannel } from '@/calls/session';
import { useNoWayBack } from '@/calls/use-no-way-back';
import { useRemoveScreen } from '@/calls/use-remove-screen';
import { report } from '@/foundation/analytics';
import { callEvents } from '@/foundation/analytics/events/calls';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { sessionStart, store, useAppSelector } from '@/foundation/store';
import { askForHeadset } from '@/platform/call-engine';
import { textOf } from '@/server/app-types';
import { useDevices } from './use-devices';

/** Nothing tells an appointment's call whose appointment is gone whom to call. */
function isStored(isFromAdmin: boolean) {
  const { callAppointment } = store.getState();
  return isFromAdmin ? callAppointment.isFromAdmin : callAppointment.appointment !== null;
}

function reportStart() {
  const { appointment } = store.getState().callAppointment;
  const type = appointment?.consultant?.typeId;
  report(callEvents.started, {
    categoryLabel: appointment?.categoryLabel,
    consultantType: textOf(typeof type === 'object' ? type.name : undefined),
    duration: appointment?.duration,
    dataAndTimeLabel: appointment?.dataAndTimeLabel,
    start: appointment ? sessionStart(appointment) : serverNow(),
  });
}

/**
 * Takes the patient into the call for which the screen was opened, or back to it, and gives what the screen shows of
 * it. The call goes on without its screen; the screen goes with the call.
 */
export function useCallData() {
  const { channelName = '', callType, isFromAdmin = false, callLogId } = useRouteParams<'call-screen'>();
  const { users, callStartTime, callType: mode } = useAppSelector((state) => state.callAppointment);
  const { ask, ...devices } = useDevices();
  const remove = useEffectEvent(useRemoveScreen());
  // No bar leads back to a call with customer service.
  useNoWayBack(isFromAdmin);

  const begin = useEffectEvent(async () => {
    if (!isStored(isFromAdmin)) return remove();
    const isVideo = callType === 'video';
    const call = { channelName, callType: isVideo ? 'video' : 'audio', isFromAdmin, callLogId } as const;
    const [isIn, allowed] = await Promise.all([startCall(call), ask(isVideo)]);
    if (isIn) await sendWanted(allowed);
    // After the other questions, as nobody may stay unheard because of this one.
    await askForHeadset().catch(() => {});
  });
  const abandon = useEffectEvent(() => {
    if (isFromAdmin && heldChannel() === channelName) void endCall();
  });
  useEffect(() => {
    void begin();
    return () => abandon();
  }, []);

  const isHeld = useSyncExternalStore(watchHeldChannel, heldChannel) === channelName;
  const wasHeld = useRef(false);
  useEffect(() => {
    if (wasHeld.current && !isHeld) remove();
    wasHeld.current = isHeld;
  }, [isHeld]);

  useEffect(() => {
    if (callStartTime) reportStart();
  }, [callStartTime]);

  return {
    ...users,
    ...devices,
    patientAnimation: callLevels.patient,
    consultantAnimation: callLevels.consultant,
    guestAnimation: callLevels.guest,
    adminAnimation: callLevels.support,
    callStartTime,
    mode,
    isFromAdmin,
    endCall,
  };
}
