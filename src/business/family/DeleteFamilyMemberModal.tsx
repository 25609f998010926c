/*
 * Asks for confirmation and then deletes the member with whom the sheet was opened. Success closes
 * the sheet; a missing connection or a failed request closes it too, and then shows the problem.
 * The lock has the same name as the one for saving the form.
 */
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useDeleteFamilyMember } from '@/server/family';
import { failureTeller } from '@/shared/tell-failure';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';

interface DeleteFamilyMemberModalProps {
  /** Of `useSheet`, opened with the member. */
  state: SheetState<FamilyMemberRecord> & Pick<ReturnType<typeof useSheet>, 'close'>;
}

/** Asks before somebody goes from the family list. */
export function DeleteFamilyMemberModal({ state }: DeleteFamilyMemberModalProps) {
  const deletion = useDeleteFamilyMember();
  const remove = async (show: (problem: string) => void) => {
    // The question makes room for the answer.
    const tell = (problem: string) => state.close(() => show(problem));
    if (!store.getState().network.isConnected) return tell(strings.makeSureYourConnected);
    const fail = failureTeller(strings.memberNotDeleted, tell);
    // Passing fail as the second argument handles only a failed deletion, and the promise resolves
    // in both cases.
    await deletion.mutateAsync(state.value!._id).then(state.onClose, fail);
  };
  return (
    <ConfirmSheet
      state={state}
      title={strings.deleteFamilyMember}
      confirmText={strings.delete}
      lock="family member"
      onConfirm={remove}
    >
      {strings.sureDeleteFamilyMember(state.value?.name ?? '')}
    </ConfirmSheet>
  );
}
