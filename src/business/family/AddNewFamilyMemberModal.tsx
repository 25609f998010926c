import { type SharedValue } from 'react-native-reanimated';
import { locked, useLocked } from '@/foundation/locked';
import { type FamilyMemberRecord, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type FamilyMemberRequest, useAddFamilyMember, useUpdateFamilyMember } from '@/server/family';
import { failureTeller } from '@/shared/tell-failure';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AddNewMemberContainer } from './FamilyMemberForm';

/** One opening of the form. */
export type FormOpening = {
  /** Differs each time, so that the form starts afresh, even when it is opened while it still slides out. */
  key: number;
  /** Whom to change; nobody for a new member. */
  member?: FamilyMemberRecord;
};

interface AddNewFamilyMemberModalProps {
  state: SheetState<FormOpening>;
  /** Receives how far the sheet is open, for the page behind it. */
  translatY?: SharedValue<number>;
}

const SAVING = 'family member';

/** Adds somebody to the family, or changes who they are. */
export function AddNewFamilyMemberModal({ state, translatY }: AddNewFamilyMemberModalProps) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const { mutateAsync: add } = useAddFamilyMember();
  const { mutateAsync: update } = useUpdateFamilyMember();
  const isSaving = useLocked(SAVING);
  const problem = useSheet<string>();

  const save = async (body: FamilyMemberRequest, member?: FamilyMemberRecord) => {
    if (!isConnected) return problem.open(strings.makeSureYourConnected);
    const fail = failureTeller(strings.memberNotSaved, problem.open);
    try {
      await (member ? update({ memberId: member._id, body }) : add(body));
    } catch (failure) {
      return fail(failure);
    }
    state.onClose();
  };

  return (
    <>
      <Sheet
        isTall
        // The sheet can't be closed meanwhile: after a failure the entries would be gone.
        isBusy={isSaving}
        state={state}
        title={state.value?.member ? strings.Edit : strings.AddNewMember}
        animatedValue={translatY}
      >
        {({ key, member }) => (
          <AddNewMemberContainer
            key={key}
            selectedMember={member}
            isSaving={isSaving}
            onSave={(request) => void locked(SAVING, () => save(request, member))}
          />
        )}
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}
