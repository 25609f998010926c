/*
 * Places of what comes with its feature: the faces of the mood scale, today's recommendation and the offer to companies.
 */

export const MoodsList = () => null;
export const MoodRecommendationModal = () => null;
export const HalvioBusinessBanner = () => null;
