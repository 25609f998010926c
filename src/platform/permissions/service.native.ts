import { type PermissionResponse } from 'expo';
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native';
import { type PermissionKind, type PermissionStatus } from './types';

type Service = { check: () => Promise<PermissionResponse>; request: () => Promise<PermissionResponse> };
type ServiceKind = Exclude<PermissionKind, 'calendar' | 'readStorage' | 'writeStorage'>;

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
  photos: async () => {
    const picker = await import('expo-image-picker');
    return {
      check: () => picker.getMediaLibraryPermissionsAsync(),
      request: () => picker.requestMediaLibraryPermissionsAsync(),
    };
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

const { READ_CALENDAR, WRITE_CALENDAR, READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } =
  PermissionsAndroid.PERMISSIONS;

const androidOnly: Partial<Record<PermissionKind, Permission[]>> = {
  calendar: [WRITE_CALENDAR, READ_CALENDAR],
  readStorage: [READ_EXTERNAL_STORAGE],
  writeStorage: [WRITE_EXTERNAL_STORAGE],
};

/** Android only reports "refused for good" in answer to a question, so a check says granted or denied. */
async function lookOnAndroid(permissions: Permission[]): Promise<PermissionStatus> {
  const granted = await Promise.all(permissions.map((permission) => PermissionsAndroid.check(permission)));
  return granted.every(Boolean) ? 'granted' : 'denied';
}

async function askOnAndroid(permissions: Permission[]): Promise<PermissionStatus> {
  const answers = Object.values(await PermissionsAndroid.requestMultiple(permissions));
  if (answers.every((answer) => answer === 'granted')) return 'granted';
  return answers.includes('never_ask_again') ? 'blocked' : 'denied';
}

export async function look(kind: PermissionKind): Promise<PermissionStatus> {
  const permissions = androidOnly[kind];
  if (permissions) return Platform.OS === 'android' ? lookOnAndroid(permissions) : 'unavailable';
  const service = await services[kind as ServiceKind]();
  return statusOf(await service.check());
}

export async function ask(kind: PermissionKind): Promise<PermissionStatus> {
  const permissions = androidOnly[kind];
  if (permissions) return Platform.OS === 'android' ? askOnAndroid(permissions) : 'unavailable';
  const service = await services[kind as ServiceKind]();
  return statusOf(await service.request());
}

export const openSettings = () =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
