import { nativeApplicationVersion } from 'expo-application';
import Constants from 'expo-constants';
import { isDevice } from 'expo-device';

/** False on emulators and simulators. */
export const isRealDevice: boolean = isDevice;

export const installedVersion: string = nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
