import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { useLang } from '@/foundation/language';
import { locked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type MoodRecord, shownMood, useEditMoodRecord, useGetMoodReasons, useMoods } from '@/server/mood';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { outline, red } from '@/ui-kit/icons/draw';
import { bin } from '@/ui-kit/icons/shapes';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { FaceRow } from '../pieces/FaceRow';
import { NoteField } from '../pieces/NoteField';
import { ReasonTiles } from '../pieces/ReasonTiles';
import { ShareMoodsWithConsultantComponent } from '../pieces/ShareMoodsWithConsultantComponent';
import { useMoodWords } from '../pieces/use-mood-words';
import { ConfirmDeleteModal } from './ConfirmDeleteModal';

interface EditMoodModalProps {
  /** The state from `useSheet`, opened with the record. */
  state: SheetState<MoodRecord>;
  /** Receives how far the sheet is open. */
  translateYModal: SharedValue<number>;
  /** Called once the change is saved, unless the patient has closed the sheet before. */
  onSuccess?: () => void;
}

/** Changes or deletes one mood that was recorded. */
export function EditMoodModal(props: EditMoodModalProps) {
  const { visible, value } = props.state;
  // This window stands outside the sheet: a change can fail after the patient has closed it.
  const problem = useSheet();
  return (
    <>
      {/* The contents are made again for each opening, so that they begin with what is recorded by then. */}
      {visible && value ? (
        <Content key={value._id} {...props} record={value} onFailure={() => problem.open()} />
      ) : null}
      <ErrorWindow state={problem} message={strings.moodSettingNotSaved} />
    </>
  );
}

const deleteIcon = outline(bin, { color: red });

interface ContentProps extends EditMoodModalProps {
  record: MoodRecord;
  onFailure: () => void;
}

function Content({ state, record, translateYModal, onSuccess, onFailure }: ContentProps) {
  const faces = useFaces(record);
  // The record in `state` stays as it was when the sheet opened, so what is saved here is kept beside it.
  const [saved, setSaved] = useState<Pick<MoodRecord, 'reason' | 'description'>>(record);
  const { note, reason, write, choose, forget } = useMoodWords(record._id, saved);
  const { data: reasons } = useGetMoodReasons(useLang());
  const edit = useEditMoodRecord();
  const question = useSheet();
  const { scroller, contents } = useFieldInSight();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = state.show;
    return () => void (isOpen.current = false);
  }, [state.show]);

  const save = () =>
    locked(`mood record ${record._id}`, async () => {
      const { _id: mood, nameObj } = faces.chosen;
      try {
        await edit.mutateAsync({
          id: record._id,
          mood,
          nameObj,
          reason: reason ?? null,
          description: note || null,
          // The moment of saving would turn Tuesday's mood into today's.
          date: record.date,
        });
      } catch {
        return onFailure();
      }
      setSaved({ reason, description: note });
      forget({ note, reason });
      const chosen = reasons?.moodReasons.find(({ _id }) => _id === reason);
      if (chosen) report(moodEvents.reasonAdded, { reason: chosen.name });
      if (!isOpen.current) return undefined;
      state.onClose();
      return onSuccess?.();
    });

  return (
    <>
      <Sheet
        isTall
        state={state}
        title={strings.editMood}
        animatedValue={translateYModal}
        start={
          <AppPressableIcon
            icon={deleteIcon}
            onPress={() => question.open()}
            touchableProps={{ accessibilityLabel: strings.deleteMood }}
          />
        }
        action={
          <ActionButton btnText={strings.saveMood} isLoading={edit.isLoading} onPress={() => void save()} />
        }
      >
        <ScrollView ref={scroller as never} keyboardShouldPersistTaps="handled" {...hiddenFromRecordings}>
          <View ref={contents} style={styles.contents}>
            <AppText look="text" variant="Black02" textAlign="center">
              {`${formatDate(record.date, 'dddd D MMMM')} · ${formatDate(record.date, 'hh:mm a')}`}
            </AppText>
            <View style={styles.faces}>
              <FaceRow isSmall {...faces} />
            </View>
            <ReasonTiles value={reason} onChange={choose} />
            <NoteField value={note} onChange={write} />
            <ShareMoodsWithConsultantComponent />
          </View>
        </ScrollView>
      </Sheet>
      <ConfirmDeleteModal
        state={question}
        moodId={record._id}
        closeModal={() => {
          forget({ note, reason });
          question.close();
          state.onClose();
        }}
      />
    </>
  );
}

/**
 * The moods for the row of faces. The record's own mood is always among them, in its own words, even before
 * the scale has loaded or when the scale no longer has it: saving a note must not change the mood.
 */
function useFaces(record: MoodRecord) {
  const { data: scale = [] } = useMoods();
  const own = shownMood(record.mood);
  const [chosenId, setChosenId] = useState(own._id);
  const hasOwn = scale.some(({ _id }) => _id === own._id);
  const moods = hasOwn ? scale.map((mood) => (mood._id === own._id ? own : mood)) : [own, ...scale];
  const index = Math.max(
    0,
    moods.findIndex(({ _id }) => _id === chosenId),
  );
  return {
    moods,
    index,
    chosen: moods[index]!,
    onChoose: (next: number) => setChosenId(moods[next]!._id),
  };
}

const styles = StyleSheet.create({
  contents: { gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.close },
  // The faces beside the chosen one go on to the edge of the sheet.
  faces: { marginHorizontal: -across.edge },
});
