export { CommunityBannerGuideList } from './CommunityBannerGuideList';
