import Constants from 'expo-constants';

const extra = Constants.expoConfig?.extra as { settings?: { HALVIO_ENV?: string } } | undefined;

/** True in builds that run against the local service: stand-ins of outside services answer in these alone. */
export const isLocalBuild = extra?.settings?.HALVIO_ENV === 'local';
