import Constants from 'expo-constants';

const extra = Constants.expoConfig?.extra as { settings?: Partial<Record<string, string>> } | undefined;

/** A setting that nothing outside this layer needs; empty in a build that has none. */
export const buildSetting = (name: string) => extra?.settings?.[name] ?? '';
