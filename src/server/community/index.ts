export * from './accessors';
export { updateCachedDataFromRealTime } from './live-reactions';
export type * from './records';
export * from './requests';
