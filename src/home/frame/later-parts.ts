/*
 * Places of what comes with its feature: the mood, and what companies offer to their employees and to new ones.
 */

export const MyMoodsV2 = () => null;
export const MoodRecommendationModalWrapper = () => null;
export const FamilyCodes = () => null;
export const OrganizationBanner = () => null;
export const NewHalvioBusinessBannerHOC = () => null;

/* On the home as one long page. */

export const MoodsList = () => null;
export const HalvioBusinessBanner = () => null;
