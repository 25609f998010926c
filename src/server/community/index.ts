export * from './accessors';
export type { CommunityBannerRecord } from './banner';
export { changePosts, removePosts } from './cached-posts';
export { useCommunityUser } from './community-user';
export { isSameReaction, updateCachedDataFromRealTime } from './live-reactions';
export type * from './records';
export * from './requests';
