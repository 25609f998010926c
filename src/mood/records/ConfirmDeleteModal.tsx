import { strings } from '@/foundation/strings';
import { useDeleteMoodRecord } from '@/server/mood';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';

interface ConfirmDeleteModalProps {
  state: SheetState;
  /** Of the record. */
  moodId: string;
  /** Called once it is deleted. */
  closeModal: () => void;
}

/** Asks before a mood goes for good. */
export function ConfirmDeleteModal({ state, moodId, closeModal }: ConfirmDeleteModalProps) {
  const { mutateAsync: remove } = useDeleteMoodRecord();
  return (
    <ConfirmSheet
      state={state}
      title={strings.deleteConfirmation}
      confirmText={strings.yesSure}
      lock={`delete mood ${moodId}`}
      onConfirm={() => remove({ id: moodId }).then(closeModal)}
    >
      {strings.deleteMoodMessage}
    </ConfirmSheet>
  );
}
