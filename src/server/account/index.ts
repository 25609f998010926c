export * from './accessors';
export type { AppSettings } from './app-settings';
export * from './requests';
export { useNoLoginUser, useUserId } from './current-user';
