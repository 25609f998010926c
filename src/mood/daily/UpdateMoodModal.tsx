import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useMoods, useMyMood, type ShownMood } from '@/server/mood';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface UpdateMoodModalProps {
  state: SheetState;
  /** Receives how far the sheet is open. */
  translateYModal: SharedValue<number>;
  /** Takes the mood over. The sheet closes when that is done. */
  handleSetMood: (mood: ShownMood) => Promise<unknown>;
}

/**
 * Changes today's mood.
 * @deprecated Nothing uses it; take `EditMoodModal`.
 */
export function UpdateMoodModal({ state, translateYModal, handleSetMood }: UpdateMoodModalProps) {
  const { data: moods = [] } = useMoods();
  const { data: daily } = useMyMood();
  // The patient chose this over one record. When another record comes, the choice no longer counts.
  const [choice, setChoice] = useState<{ over: string | undefined; moodId: string }>();
  const [isUpdating, setIsUpdating] = useState(false);
  const problem = useSheet();
  const chosenId = choice && choice.over === daily?._id ? choice.moodId : daily?.mood._id;
  const chosen = moods.find(({ _id }) => _id === chosenId);
  const update = async (mood: ShownMood) => {
    setIsUpdating(true);
    try {
      await handleSetMood(mood);
      state.onClose();
    } catch {
      problem.open();
    }
    setIsUpdating(false);
  };
  return (
    <Sheet
      isTall
      state={state}
      title={strings.changeYourFeeling}
      animatedValue={translateYModal}
      action={
        <ActionButton
          btnText={strings.UpdateFeeling}
          loadingBtnText={strings.updating}
          isLoading={isUpdating}
          enabled={Boolean(chosen)}
          onPress={() => chosen && void update(chosen)}
        />
      }
    >
      <Row accessibilityRole="radiogroup" style={styles.chips} {...hiddenFromRecordings}>
        {moods.map((item) => (
          <MoodItem
            key={item._id}
            item={item}
            isChosen={item._id === chosenId}
            onPress={() => setChoice({ over: daily?._id, moodId: item._id })}
          />
        ))}
      </Row>
      <ErrorWindow state={problem} message={strings.moodSettingNotSaved} />
    </Sheet>
  );
}

const MoodItem = ({
  item,
  isChosen,
  onPress,
}: {
  item: ShownMood;
  isChosen: boolean;
  onPress: () => void;
}) => (
  <Touchable activeOpacity={0.7} accessibilityRole="radio" aria-checked={isChosen} onPress={onPress}>
    <Row
      alignItems="center"
      variant="Gray02"
      style={[styles.chip, isChosen && { backgroundColor: '#FFF3E2' }]}
    >
      <AppText look="text">{item.name}</AppText>
      <ImageWithBlurhash imageUri={item.image} blurhash={item.blurhash} imageStyle={styles.face} />
    </Row>
  </Touchable>
);

const FACE = width(28);

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap', gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.edge },
  chip: {
    minHeight: tall.row,
    gap: across.close,
    paddingHorizontal: across.edge,
    borderRadius: corner.round,
  },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
});
