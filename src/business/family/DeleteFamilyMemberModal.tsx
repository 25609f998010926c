import { hiddenFromRecordings } from '@/foundation/analytics';
import { useTimer } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { type FamilyMemberRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useDeleteFamilyMember } from '@/server/family';
import { failureTeller } from '@/shared/tell-failure';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Milliseconds in which the question slides out before the answer comes up. */
const SLIDE = 400;

/** Asks before somebody goes from the family list. */
export function DeleteFamilyMemberModal({ state }: { state: SheetState<FamilyMemberRecord> }) {
  const deletion = useDeleteFamilyMember();
  const problem = useSheet<string>();
  const timer = useTimer();
  const remove = async () => {
    const show = (text: string) => {
      state.onClose();
      timer.start(() => problem.open(text), SLIDE);
    };
    if (!store.getState().network.isConnected) return show(strings.makeSureYourConnected);
    const fail = failureTeller(strings.memberNotDeleted, show);
    await deletion.mutateAsync(state.value!._id).then(state.onClose, fail);
  };
  return (
    <>
      <Sheet
        state={state}
        title={strings.deleteFamilyMember}
        isBusy={deletion.isLoading}
        action={
          <ButtonPair
            first={{ btnText: strings.cancel, onPress: state.onClose }}
            second={{
              kind: 'destructive',
              btnText: strings.delete,
              onPress: () => void locked('family member', remove),
            }}
          />
        }
      >
        {({ name }) => (
          <AppText {...hiddenFromRecordings} look="body" textAlign="center">
            {strings.sureDeleteFamilyMember(name)}
          </AppText>
        )}
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}
