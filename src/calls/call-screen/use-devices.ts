import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { sendWanted } from '@/calls/session';
import {
  getAndRequestCameraPermission,
  getAndRequestMicPermission,
  getCameraPermission,
  getMicPermission,
} from '@/foundation/permissions';

/** Whether the patient lets the call use microphone and camera, and the sheet for those who have refused. */
export function useDevices() {
  const [micPermission, setMicPermission] = useState(false);
  const [cameraPermission, setCameraPermission] = useState(false);
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<'mic' | 'camera'>('mic');

  const askInSettings = (type: 'mic' | 'camera') => {
    setPermissionType(type);
    setShowPermissionModal(true);
  };

  /** One question after the other: Android drops a question that comes while another is open. */
  const ask = async (isVideo: boolean) => {
    const microphone = await getAndRequestMicPermission();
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
