export * from './accessors';
export type { AppSettings, InstantServiceType } from './app-settings';
export * from './requests';
export { useNoLoginUser } from '@/foundation/here';
