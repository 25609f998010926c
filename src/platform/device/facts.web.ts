import Constants from 'expo-constants';

export const isRealDevice: boolean = true;

export const installedVersion: string = Constants.expoConfig?.version ?? '';
