/*
 * Asks for confirmation and then deletes the policy whose id the sheet holds. Success closes the
 * sheet; a failure leaves it open and passes the server's error, as text, to `show`.
 */
import { writeErrorText } from '@/server/failures';
import { strings } from '@/foundation/strings';
import { useDeleteInsurance } from '@/server/insurance';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Asks before a policy is deleted. It is opened with the policy's id. */
export function DeleteInsuranceModal({ state }: { state: SheetState<string> }) {
  // The promise is needed here, as its outcome decides between closing and showing the error. The
  // failure is handled in the same `then`, so the promise given to the sheet resolves in that case
  // too.
  const { mutateAsync: remove } = useDeleteInsurance();
  return (
    <ConfirmSheet
      state={state}
      title={strings.deleteConfirmation}
      confirmText={strings.deleteConfirmation}
      lock="insurance policy"
      onConfirm={(show) =>
        remove(state.value ?? '').then(state.onClose, (failure) => show(writeErrorText(failure)))
      }
    >
      <AppText look="body" strong textAlign="center">
        {strings.sureToDeleteInsurance}
      </AppText>
      <AppText look="note" variant="Black02" textAlign="center">
        {strings.sureToDeleteInsuranceDesc}
      </AppText>
    </ConfirmSheet>
  );
}
