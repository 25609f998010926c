export * from './accessors';
export type { CommunityBannerRecord } from './banner';
export { updateCachedDataFromRealTime } from './live-reactions';
export type * from './records';
export * from './requests';
