/*
 * What the home shows of the mood. It loads this file before its first picture, so whatever is more than a few lines
 * has a file of its own and is given here with `lazy`.
 */
import { lazy } from '@/foundation/lazy';

export { MoodRecommendationModalWrapper } from './MoodRecommendationModalWrapper';
export { MyMoodsV2 } from './MyMoodsV2';
export { useWeekOfMoods } from './use-week-of-moods';

/** Today's mood, or the question for it, on the home as one long page. */
export const MoodsList = lazy(async () => ({
  default: (await import('../daily/MoodsList')).MoodsList,
}));

/** The faces behind the home's header. They show when the patient pulls the page down. */
export const MoodsListV2 = lazy(async () => ({
  default: (await import('../daily/MoodsListV2')).MoodsListV2,
}));
