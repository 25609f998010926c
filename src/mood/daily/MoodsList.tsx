import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter, useUserId } from '@/foundation/here';
import { lazySheet } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { serverNow } from '@/foundation/server-time';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { useMoods } from '@/server/mood';
import { useToday } from '@/shared/calendar/days';
import { useGuestStep } from '@/shared/guest-step';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { useWeekOfMoods } from '../home/use-week-of-moods';
import { Faces, LoadingFaces } from './MoodFace';
import { MyMoodComponent } from './MyMoodComponent';

const MoodSettingsModal = lazySheet(async () => ({
  default: (await import('../sheet/MoodSettingsModal')).MoodSettingsModal,
}));

interface MoodsListProps {
  /** Receives how far the sheet is open in which a mood is noted. */
  translateYMoodSettingsModal: SharedValue<number>;
}

/** Today's mood, or the question for it. */
export function MoodsList({ translateYMoodSettingsModal }: MoodsListProps) {
  const { data: moods = [], isLoading, isPaused, isError } = useMoods();
  const { week, mood, isComing } = useWeekOfMoods();
  const chosen = useSheet<string | undefined>();
  const prompted = useDailyPrompt(chosen.visible);
  const choose = useGuestStep((moodId: string) => {
    // A guest who has just signed in may have answered already.
    if (!mood) chosen.open(moodId);
  });
  const isWaiting = isComing || (isLoading && !isPaused && !isError);
  return (
    <View {...hiddenFromRecordings}>
      {isWaiting ? (
        <LoadingFaces />
      ) : mood ? (
        <MyMoodComponent myMoodData={mood} recordsData={week} />
      ) : (
        <View style={styles.question}>
          <AppText accessibilityRole="header" look="text" strong style={styles.title}>
            {strings.howDoYouFeel2}
          </AppText>
          <Faces moods={moods} setMood={({ _id }) => choose(_id)} />
        </View>
      )}
      {[chosen, prompted].map((state, at) =>
        state.visible ? (
          <SheetPart key={at} state={state}>
            <MoodSettingsModal state={state} translateYModal={translateYMoodSettingsModal} />
          </SheetPart>
        ) : null,
      )}
    </View>
  );
}

const SHOWN = '@moodModalShownDate';
const PATIENCE = 5000;
const dateText = () => dayjs(serverNow()).format('DD-MM-YYYY');

/** Asks by itself once a day, from the day after the first mood here. Stops while the patient answers. */
function useDailyPrompt(isAnswering: boolean) {
  const sheet = useQueuedSheet<string | undefined>();
  const userId = useUserId();
  useAfter(
    userId && !isAnswering ? PATIENCE : undefined,
    () => {
      const last = storage.getString(SHOWN);
      if (!last || last === dateText()) return;
      storage.set(SHOWN, dateText());
      sheet.open();
    },
    [useToday()],
  );
  return sheet;
}

const styles = StyleSheet.create({
  question: { gap: down.edge },
  title: { paddingHorizontal: across.edge },
});
