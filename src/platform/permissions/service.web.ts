import { type PermissionKind, type PermissionStatus } from './types';

/** What a page may do without asking: it draws notices itself, and files go through the browser's dialogs. */
const neverAsked: Partial<Record<PermissionKind, PermissionStatus>> = {
  notifications: 'granted',
  calendar: 'granted',
  readStorage: 'granted',
  writeStorage: 'granted',
  contacts: 'unavailable',
  tracking: 'unavailable',
};

const browserNames: Partial<Record<PermissionKind, string>> = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
};

const exists = (kind: PermissionKind) =>
  kind === 'location' ? Boolean(navigator.geolocation) : Boolean(navigator.mediaDevices?.getUserMedia);

export async function look(kind: PermissionKind): Promise<PermissionStatus> {
  const settled = neverAsked[kind];
  if (settled) return settled;
  if (!exists(kind)) return 'unavailable';
  try {
    const { state } = await navigator.permissions.query({ name: browserNames[kind] as PermissionName });
    if (state === 'prompt') return 'denied';
    return state === 'granted' ? 'granted' : 'blocked';
  } catch {
    // Some browsers don't know this permission's name. Only asking tells there.
    return 'denied';
  }
}

/** The browser asks when the device is switched on, so that is done for a moment. */
async function switchOn(constraints: MediaStreamConstraints) {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  stream.getTracks().forEach((track) => track.stop());
}

const locate = () =>
  new Promise<void>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      () => resolve(),
      // Only a refusal tells about the permission. A missing signal doesn't.
      (error) => (error.code === error.PERMISSION_DENIED ? reject(error) : resolve()),
      { maximumAge: Infinity, timeout: 10_000 },
    );
  });

export async function ask(kind: PermissionKind): Promise<PermissionStatus> {
  const before = await look(kind);
  if (before !== 'denied') return before;
  try {
    if (kind === 'location') await locate();
    else await switchOn(kind === 'camera' ? { video: true } : { audio: true });
    return 'granted';
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotFoundError') return 'unavailable';
    return look(kind);
  }
}

export const openSettings = async () => false;
