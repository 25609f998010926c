import { useRef } from 'react';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { useUserId } from '@/server/account';
import { errorText, NotFoundError, UnAuthenticatedError } from '@/server/failures';
import { type AccountDeletion, useDeleteAccount } from '@/server/patient';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

const isGone = (failure: unknown) =>
  failure instanceof NotFoundError || failure instanceof UnAuthenticatedError;

/** Deletes the account, and draws what went wrong. */
export function useDeletion(onDeleted: () => void) {
  const userId = useUserId();
  const request = useDeleteAccount();
  const problem = useSheet<string>();
  /** An attempt whose end isn't known. */
  const mayBeDone = useRef(false);

  const finish = () => {
    report(patientProfileEvents.accountDeleted);
    onDeleted();
  };
  const run = (body: AccountDeletion) => {
    if (!userId || request.isLoading) return;
    report(patientProfileEvents.deletionConfirmed, { userId });
    request.mutate(
      { userId, body },
      {
        onSuccess: finish,
        onError: (failure) => {
          // Only the answer had got lost: there is no account any more to delete.
          if (mayBeDone.current && isGone(failure)) return finish();
          mayBeDone.current = !isGone(failure);
          report(patientProfileEvents.deletionFailed);
          problem.open(errorText(failure));
        },
      },
    );
  };
  return {
    run,
    isRunning: request.isLoading,
    problem: problem.visible ? (
      <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
    ) : null,
  };
}
