import { type SharedValue } from 'react-native-reanimated';

/*
 * What the home shows of the mood. These parts hold their places and draw nothing yet. The home loads this file before
 * its first picture, so a part that is more than a few lines gets a file of its own and is given here with `lazy`.
 */

/** Today's mood and the week before it, above the sections. */
export const MyMoodsV2 = () => null;

interface MoodsListProps {
  /** Receives how far the sheet is open in which a mood is noted. */
  translateYMoodSettingsModal: SharedValue<number>;
}

/** Today's mood, or the question for it, on the home as one long page. */
export const MoodsList = (_props: MoodsListProps) => null;

interface MoodRecommendationModalWrapperProps {
  /** Receives how far the sheet is open. */
  translateYRecommendationModal: SharedValue<number>;
}

/** Opens by itself when specialists and programs are recommended for today's mood. */
export const MoodRecommendationModalWrapper = (_props: MoodRecommendationModalWrapperProps) => null;
