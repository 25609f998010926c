import { isIos } from '@/platform/device';
import { checkPermission, type PermissionKind, requestPermission } from '@/platform/permissions';

/** Callers only want to know whether they may; a device that fails to say is a no. */
const answer = (ask: () => Promise<boolean>) => () => ask().catch(() => false);

const isGranted = (kind: PermissionKind) => answer(async () => (await checkPermission(kind)) === 'granted');

/** A right that was refused for good is not asked for again: only the system settings can change it. */
async function checkThenRequest(kind: PermissionKind) {
  const status = await checkPermission(kind);
  return (status === 'denied' ? await requestPermission(kind) : status) === 'granted';
}

/** These rights are asked for on Android's side only. */
const requestOffIos = (kind: PermissionKind) =>
  answer(async () => !isIos && (await requestPermission(kind)) === 'granted');

export const getAndRequestMicPermission = answer(() => checkThenRequest('microphone'));
export const getAndRequestCameraPermission = answer(() => checkThenRequest('camera'));
/** @deprecated Nothing uses it; take `addToCalendar`, which asks by itself. */
export const getAndRequestCalendarPermission = answer(() => checkThenRequest('calendar'));

export const getMicPermission = isGranted('microphone');
export const getCameraPermission = isGranted('camera');

/**
 * One question after the other: Android drops a question that comes while another is open.
 * @deprecated Nothing uses it; take `download`.
 */
export const getStoragePermissions = answer(async () => {
  const canRead = await checkThenRequest('readStorage');
  const canWrite = await checkThenRequest('writeStorage');
  return canRead && canWrite;
});

export const checkLocationPermission = answer(
  async () => !isIos && (await checkPermission('location')) === 'granted',
);
export const locationPermission = requestOffIos('location');
/** @deprecated Nothing uses it; take `download`. */
export const writeReadStorgePermission = requestOffIos('writeStorage');
/** @deprecated Nothing uses it; take `getMicPermission`. */
export const checkMicPermission = requestOffIos('microphone');
/** @deprecated Nothing uses it; take `getCameraPermission`. */
export const checkCameraPermission = requestOffIos('camera');
