import { useEffect, useEffectEvent, useRef, useSyncExternalStore, useState } from 'react';
import { AppState } from 'react-native';
import { callLevels, endCall, heldChannel, sendWanted, startCall, watchHeldChannel } from '@/calls/session';
import { useNoWayBack } from '@/calls/use-no-way-back';
import { chatIdOf } from '@/chat';
import { report } from '@/foundation/analytics';
import { callEvents } from '@/foundation/analytics/events/calls';
import { useUserId } from '@/foundation/here';
import { useRemoveScreen, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import {
  getAndRequestCameraPermission,
  getAndRequestMicPermission,
  getCameraPermission,
  getMicPermission,
} from '@/foundation/permissions';
import { serverNow } from '@/foundation/server-time';
import { sessionStart, store, useAppSelector } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { askForHeadset } from '@/platform/call-engine';
import { readOnce } from '@/platform/realtime';
import { textOf } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { useCallAppointment } from '../held-call/use-call-appointment';

type Allowed = Parameters<typeof sendWanted>[0];

/** Without its appointment, the call of a session doesn't know whom to reach. */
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
    const joining = startCall(call);
    const send = async (allowed: Allowed) => {
      if (await joining) await sendWanted(allowed);
    };
    await send(await ask(isVideo, send));
    // Last, because the patient must be heard also when this question stays open.
    await askForHeadset().catch(() => {});
  });
  useEffect(() => void begin(), []);

  // Nothing is removed when the whole window goes: the next one leads back to the call.
  const navigation = useRootNavigation();
  useEffect(() => {
    // It listens for as long as the route is there. If these contents fail, the microphone would else stay on unseen.
    navigation.addListener('beforeRemove', () => {
      if (isFromAdmin && heldChannel() === channelName) void endCall();
    });
  }, [navigation, isFromAdmin, channelName]);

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
    ...usePlanOffer(),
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

type PlanItems = Record<string, { appointment?: string }>;

/**
 * Whether a treatment plan is offered: not in a reassurance session, nor to a patient who has asked for one
 * in this session already.
 */
function usePlanOffer() {
  const [showTreatmentPlanCard, setShowTreatmentPlanCard] = useState(false);
  const { _id, consultant, isVelmorAppointment } = useCallAppointment() ?? {};
  const userId = useUserId();
  // A call that has just come in names its consultant before the session has been read.
  const chatId = consultant?._id && userId ? chatIdOf(consultant._id, userId) : undefined;
  useFirebaseListener(() => {
    if (!_id || isVelmorAppointment || !isKey(chatId)) return;
    let isWanted = true;
    const query = { path: `messages/${chatId}`, orderByChild: 'type', equalTo: 'TREATMENT-PLAN' };
    readOnce<PlanItems>(query).then(
      (items) => {
        const hasAsked = Object.values(items ?? {}).some(({ appointment }) => appointment === _id);
        if (isWanted) setShowTreatmentPlanCard(!hasAsked);
      },
      () => {},
    );
    return () => void (isWanted = false);
  }, [_id, isVelmorAppointment, chatId]);
  return { showTreatmentPlanCard, setShowTreatmentPlanCard };
}

/** Whether the patient lets the call use microphone and camera, and the sheet for those who have refused. */
function useDevices() {
  const [micPermission, setMicPermission] = useState(false);
  const [cameraPermission, setCameraPermission] = useState(false);
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<'mic' | 'camera'>('mic');

  const askInSettings = (type: 'mic' | 'camera') => {
    setPermissionType(type);
    setShowPermissionModal(true);
  };

  /**
   * One question after the other: Android drops a question that comes while another is open. The one about the camera
   * waits behind a locked phone, and the patient must be heard meanwhile.
   */
  const ask = async (isVideo: boolean, send: (allowed: Allowed) => void) => {
    const microphone = await getAndRequestMicPermission();
    send({ microphone, camera: false });
    const camera = await (isVideo ? getAndRequestCameraPermission() : getCameraPermission());
    setMicPermission(microphone);
    setCameraPermission(camera);
    if (isVideo && !camera) askInSettings('camera');
    else if (!microphone) askInSettings('mic');
    return { microphone, camera };
  };

  /** The patient may have been in the settings. */
  const lookAgain = useEffectEvent(async () => {
    if (micPermission && cameraPermission) return;
    const microphone = micPermission || (await getMicPermission());
    const camera = cameraPermission || (await getCameraPermission());
    if (microphone === micPermission && camera === cameraPermission) return;
    setMicPermission(microphone);
    setCameraPermission(camera);
    setShowPermissionModal(false);
    await sendWanted({ microphone, camera });
  });
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') void lookAgain();
    });
    return () => listener.remove();
  }, []);

  return {
    ask,
    askInSettings,
    micPermission,
    setMicPermission,
    cameraPermission,
    setCameraPermission,
    showPermissionModal,
    setShowPermissionModal,
    permissionType,
  };
}
