import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { locked, useLocked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { serverNow } from '@/foundation/server-time';
import { strings } from '@/foundation/strings';
import { writeErrorText } from '@/server/failures';
import { useAddMoodRecord, useEditMoodRecord, useMoods, type ShownMood } from '@/server/mood';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { FaceRow } from '../pieces/FaceRow';
import { type RecordedMood } from './left-mood';
import { MoodPageFrame } from './MoodPageFrame';

interface SecondPageProps {
  /** The face to begin with. */
  selectedId: string | undefined;
  /** What this sheet has recorded already: another choice corrects it. */
  prevMood: RecordedMood | undefined;
  onPress: (mood: RecordedMood) => void;
}

const SAVING = 'mood record';

/** Asks which face fits. The mood is recorded at once, even if the patient then closes the sheet. */
export function SecondPage({ selectedId, prevMood, onPress }: SecondPageProps) {
  const { data: moods, isFetching, isPaused, refetch } = useMoods();
  const [chosenId, setChosenId] = useState(prevMood?._id ?? selectedId);
  const { mutateAsync: add } = useAddMoodRecord();
  const { mutateAsync: edit } = useEditMoodRecord();
  const isSaving = useLocked(SAVING);
  const problem = useSheet<string>();

  if (!moods?.length) {
    if (isFetching) return <AppLoading />;
    return (
      <LoadProblem isOffline={isPaused} title={strings.moodScaleNotLoaded} onRetry={() => void refetch()} />
    );
  }
  const index = Math.max(
    moods.findIndex(({ _id }) => _id === chosenId),
    0,
  );

  const save = async (mood: ShownMood) => {
    const recordDate = prevMood?.recordDate ?? serverNow();
    const record = { mood: mood._id, date: recordDate, nameObj: mood.nameObj };
    const { _id: recordId } = await (prevMood ? edit({ ...record, id: prevMood.recordId }) : add(record));
    onPress({ ...mood, recordId, recordDate });
  };
  const goOn = () =>
    locked(SAVING, () => save(moods[index]!)).catch((error) => problem.open(writeErrorText(error)));

  return (
    <MoodPageFrame
      action={<ActionButton btnText={strings.continue} isLoading={isSaving} onPress={() => void goOn()} />}
    >
      <View style={styles.question}>
        <AppText look="subject" accessibilityRole="header" textAlign="center">
          {strings.howDoYouFeel2}
        </AppText>
        <View style={styles.faces}>
          <FaceRow moods={moods} index={index} onChoose={(at) => setChosenId(moods[at]!._id)} />
        </View>
      </View>
      <ErrorWindow state={problem} />
    </MoodPageFrame>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, justifyContent: 'center', gap: down.apart },
  // The faces beside the chosen one go on to the edge of the sheet.
  faces: { marginHorizontal: -across.edge },
});
