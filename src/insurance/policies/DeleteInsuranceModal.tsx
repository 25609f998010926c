import { errorText } from '@/server/failures';
import { strings } from '@/foundation/strings';
import { useDeleteInsurance } from '@/server/insurance';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Asks before a policy is deleted. It is opened with the policy's id. */
export function DeleteInsuranceModal({ state }: { state: SheetState<string> }) {
  const { mutateAsync, isLoading } = useDeleteInsurance();
  const problem = useSheet<string>();
  const remove = () =>
    void mutateAsync(state.value ?? '').then(state.onClose, (failure) => problem.open(errorText(failure)));
  return (
    <>
      <Sheet
        state={state}
        title={strings.deleteConfirmation}
        isBusy={isLoading}
        action={
          <ButtonPair
            first={{ btnText: strings.cancel, onPress: state.onClose }}
            second={{ kind: 'destructive', btnText: strings.deleteConfirmation, onPress: remove }}
          />
        }
      >
        <AppText look="body" strong textAlign="center">
          {strings.sureToDeleteInsurance}
        </AppText>
        <AppText look="note" variant="Black02" textAlign="center">
          {strings.sureToDeleteInsuranceDesc}
        </AppText>
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}
