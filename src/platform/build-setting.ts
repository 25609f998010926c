import Constants from 'expo-constants';

const extra = Constants.expoConfig?.extra as { settings?: Partial<Record<string, string>> } | undefined;

/** A setting that only this layer needs; empty in a build without it. */
export const buildSetting = (name: string) => extra?.settings?.[name] ?? '';
