import { strings } from '@/foundation/strings';
import { useDeleteMoodRecord } from '@/server/mood';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface ConfirmDeleteModalProps {
  state: SheetState;
  /** Of the record. */
  moodId: string;
  /** Called once it is deleted. */
  closeModal: () => void;
}

/** Asks before a mood goes for good. */
export function ConfirmDeleteModal({ state, moodId, closeModal }: ConfirmDeleteModalProps) {
  const deletion = useDeleteMoodRecord();
  const problem = useSheet();
  const remove = () => void deletion.mutateAsync({ id: moodId }).then(closeModal, () => problem.open());
  return (
    <>
      <Sheet
        state={state}
        title={strings.deleteConfirmation}
        isBusy={deletion.isLoading}
        action={
          <ButtonPair
            first={{ btnText: strings.cancel, onPress: state.onClose }}
            second={{ kind: 'destructive', btnText: strings.yesSure, onPress: remove }}
          />
        }
      >
        <AppText look="body" textAlign="center">
          {strings.deleteMoodMessage}
        </AppText>
      </Sheet>
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </>
  );
}
