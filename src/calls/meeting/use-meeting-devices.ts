import { useState } from 'react';
import {
  getAndRequestCameraPermission,
  getAndRequestMicPermission,
  getCameraPermission,
} from '@/foundation/permissions';
import { softTap } from '@/platform/device';
import { type Device, switchInMeeting } from './meeting-session';

const ask = { microphone: getAndRequestMicPermission, camera: getAndRequestCameraPermission };

/** The patient's microphone and camera, and the sheet for those who have refused them. */
export function useMeetingDevices() {
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<'mic' | 'camera'>('mic');

  const explain = (device: Device) => {
    setPermissionType(device === 'camera' ? 'camera' : 'mic');
    setShowPermissionModal(true);
  };

  /** The meeting begins whatever the answers are. */
  const check = async (withCamera: boolean) => {
    if (!(await ask.microphone())) explain('microphone');
    if (withCamera && !(await getCameraPermission())) explain('camera');
  };

  /** Asks first: what was refused can be allowed meanwhile. */
  const switchDevice = async (device: Device, isOn: boolean) => {
    if (isOn && !(await ask[device]())) return explain(device);
    if (await switchInMeeting(device, isOn)) softTap();
  };

  return { check, switchDevice, showPermissionModal, setShowPermissionModal, permissionType };
}
