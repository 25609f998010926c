import { useEffect, useEffectEvent } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { useUserId } from '@/foundation/here';
import { lazy } from '@/foundation/lazy';
import { useGetMoodRecommendationAvailability, useMyMood, useRecommedationShowed } from '@/server/mood';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';

const MoodRecommendationModal = lazy(async () => ({
  default: (await import('../daily/MoodRecommendationModal')).MoodRecommendationModal,
}));

type TodaysMood = NonNullable<ReturnType<typeof useMyMood>['data']>;

interface MoodRecommendationModalWrapperProps {
  /** Receives how far the sheet is open. */
  translateYRecommendationModal: SharedValue<number>;
}

/** Opens by itself when specialists and programs are recommended for today's mood. */
export function MoodRecommendationModalWrapper(props: MoodRecommendationModalWrapperProps) {
  const userId = useUserId();
  // The next patient mustn't find the mood of the last one.
  return userId ? <Recommendations key={userId} {...props} /> : null;
}

/**
 * The mood for which they were last shown. A change of language draws the home again and mustn't repeat them.
 */
let lastShown = '';
const nameOf = ({ _id, mood }: TodaysMood) => `${_id} ${mood._id}`;

function Recommendations({ translateYRecommendationModal }: MoodRecommendationModalWrapperProps) {
  const { data: daily } = useMyMood();
  const { data: isDue } = useGetMoodRecommendationAvailability(Boolean(daily));
  const { mutate: mark } = useRecommedationShowed();
  // It keeps the mood that it was opened for.
  const sheet = useQueuedSheet<TodaysMood>();

  const show = useEffectEvent(() => {
    // Before the server has said whether they are due, marking them as shown would make it say no.
    if (!daily || isDue === undefined) return;
    if (!isDue) mark(daily._id);
    else if (nameOf(daily) !== lastShown) sheet.open(daily);
  });
  useEffect(() => show(), [daily?._id, daily?.mood._id, isDue]);

  // A sheet that still waits for its turn isn't marked: if the patient leaves before, it comes again.
  const noteShown = useEffectEvent(() => {
    lastShown = nameOf(sheet.value);
    mark(sheet.value._id);
  });
  useEffect(() => {
    if (sheet.visible) noteShown();
  }, [sheet.visible]);

  return sheet.visible ? (
    <MoodRecommendationModal state={sheet} translateYModal={translateYRecommendationModal} />
  ) : null;
}
