import { type Ref, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { useLang } from '@/foundation/language';
import { locked, useLocked } from '@/foundation/locked';
import { down } from '@/foundation/look';
import { serverNow } from '@/foundation/server-time';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { useEditMoodRecord, useGetMoodReasons } from '@/server/mood';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { MoodHead } from '../pieces/MoodHead';
import { NoteField } from '../pieces/NoteField';
import { ReasonTiles } from '../pieces/ReasonTiles';
import { ShareMoodsWithConsultantComponent } from '../pieces/ShareMoodsWithConsultantComponent';
import { useMoodWords } from '../pieces/use-mood-words';
import { type MoodProgress, type RecordedMood } from './left-mood';
import { MoodPageFrame } from './MoodPageFrame';

interface ThirdPageProps extends Pick<MoodProgress, 'saved'> {
  /** Reaches the question, which stands below the mood. */
  ref?: Ref<Text>;
  selectedMood: RecordedMood;
  change: (changes: Partial<MoodProgress>) => void;
  /** Leads on. */
  onPress: () => Promise<void>;
}

const SAVING = 'mood reason';

/** What is behind the mood, if the patient wants to tell. */
export function ThirdPage({ ref, selectedMood, saved, change, onPress }: ThirdPageProps) {
  const { image, blurhash, nameObj, recordId, recordDate } = selectedMood;
  const { note, reason, write, choose, forget } = useMoodWords(recordId, saved);
  const reasons = useGetMoodReasons(useLang()).data?.moodReasons;
  const { mutateAsync: edit } = useEditMoodRecord();
  const isSaving = useLocked(SAVING);
  const problem = useSheet();
  const [now] = useState(serverNow);
  const { scroller, contents } = useFieldInSight();

  const save = async () => {
    const changes = {
      // The patient may have come back to empty what was saved before: null removes it from the record.
      ...(reason || saved.reason ? { reason: reason ?? null } : null),
      ...(note || saved.description ? { description: note || null } : null),
    };
    if (!Object.keys(changes).length) return;
    // The record may hold them even if the reply gets lost.
    change({ saved: { reason: reason ?? saved.reason, description: note || saved.description } });
    await edit({ id: recordId, date: recordDate, nameObj, ...changes });
    change({ saved: { reason, description: note } });
    forget({ note, reason });
    const name = reasons?.find(({ _id }) => _id === reason)?.name;
    if (name) report(moodEvents.reasonAdded, { reason: name });
  };
  const goOn = () =>
    locked(SAVING, async () => {
      await save();
      await onPress();
    }).catch(() => problem.open());

  return (
    <MoodPageFrame
      scroller={scroller}
      action={<ActionButton btnText={strings.continue} isLoading={isSaving} onPress={() => void goOn()} />}
    >
      <View ref={contents}>
        <MoodHead
          address={image}
          blurhash={blurhash}
          name={localText(nameObj)}
          date={`${strings.today} ${formatDate(now, 'DD MMMM YYYY - hh:mm a')}`}
        />
        <View style={styles.reasons}>
          <AppText ref={ref} look="text" strong accessibilityRole="header" textAlign="center">
            {strings.whatIsHappening}
          </AppText>
          <ReasonTiles value={reason} onChange={isSaving ? undefined : choose} />
        </View>
        <View style={styles.words}>
          <NoteField isBusy={isSaving} value={note} onChange={write} />
          <ShareMoodsWithConsultantComponent />
        </View>
      </View>
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </MoodPageFrame>
  );
}

const styles = StyleSheet.create({
  reasons: { paddingTop: down.apart },
  words: { gap: down.edge },
});
