import { type PermissionResponse } from 'expo';
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native';
import { askAndroid } from './ask-android.native';
import { type PermissionKind, type PermissionStatus } from './types';

type Service = { check: () => Promise<PermissionResponse>; request: () => Promise<PermissionResponse> };
type ServiceKind = Exclude<PermissionKind, 'readStorage' | 'writeStorage'>;

/** Each module is loaded when its permission is first looked at. */
const services: Record<ServiceKind, () => Promise<Service>> = {
  camera: async () => {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync };
  },
  microphone: async () => {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getMicrophonePermissionsAsync, request: Camera.requestMicrophonePermissionsAsync };
  },
  location: async () => {
    const location = await import('expo-location');
    return {
      check: location.getForegroundPermissionsAsync,
      request: location.requestForegroundPermissionsAsync,
    };
  },
  notifications: async () => {
    const notifications = await import('expo-notifications');
    return { check: notifications.getPermissionsAsync, request: notifications.requestPermissionsAsync };
  },
  contacts: async () => {
    const contacts = await import('expo-contacts');
    return { check: contacts.getPermissionsAsync, request: contacts.requestPermissionsAsync };
  },
  calendar: async () => {
    const calendar = await import('expo-calendar');
    return { check: calendar.getCalendarPermissions, request: calendar.requestCalendarPermissions };
  },
  tracking: async () => {
    const tracking = await import('expo-tracking-transparency');
    return {
      check: tracking.getTrackingPermissionsAsync,
      request: tracking.requestTrackingPermissionsAsync,
    };
  },
};

function statusOf(response: PermissionResponse & { accessPrivileges?: string }): PermissionStatus {
  if (response.granted) return response.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
}

const rights = PermissionsAndroid.PERMISSIONS;

const storageRights = {
  readStorage: rights.READ_EXTERNAL_STORAGE,
  writeStorage: rights.WRITE_EXTERNAL_STORAGE,
};

/** What Android calls them. The others are never asked for there. */
const androidRights: Partial<Record<PermissionKind, Permission[]>> = {
  camera: [rights.CAMERA],
  microphone: [rights.RECORD_AUDIO],
  location: [rights.ACCESS_FINE_LOCATION, rights.ACCESS_COARSE_LOCATION],
  contacts: [rights.READ_CONTACTS],
  calendar: [rights.WRITE_CALENDAR, rights.READ_CALENDAR],
  readStorage: [storageRights.readStorage],
  writeStorage: [storageRights.writeStorage],
  // Before version 13 apps may show notices unless the patient forbids it.
  ...(Number(Platform.Version) >= 33 && { notifications: [rights.POST_NOTIFICATIONS] }),
};

/** Android only reports "refused for good" in answer to a question, so a check says granted or denied. */
export async function look(kind: PermissionKind): Promise<PermissionStatus> {
  if (kind === 'readStorage' || kind === 'writeStorage') {
    if (Platform.OS !== 'android') return 'unavailable';
    return (await PermissionsAndroid.check(storageRights[kind])) ? 'granted' : 'denied';
  }
  const { check } = await services[kind]();
  return statusOf(await check());
}

export async function ask(kind: PermissionKind): Promise<PermissionStatus> {
  if (Platform.OS === 'android') {
    const asked = androidRights[kind];
    const mayAskAgain = !asked || (await askAndroid(asked));
    const status = await look(kind);
    return status === 'denied' && !mayAskAgain ? 'blocked' : status;
  }
  if (kind === 'readStorage' || kind === 'writeStorage') return 'unavailable';
  const { request } = await services[kind]();
  return statusOf(await request());
}

export const openSettings = () =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
