import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { useDeleteZiridu } from '@/server/medical';
import { failureTeller } from '@/shared/tell-failure';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { DeleteMedicalTestModal } from './DeleteMedicalTestModal';
import { MedicalTestsHOC } from './MedicalTestsHOC';

const CANCELLING = 'laboratory order';

/** The patient's laboratory orders. One that still waits for its result can be cancelled. */
export default function MedicalTests() {
  const { mutateAsync: cancel } = useDeleteZiridu();
  const isLoading = useLocked(CANCELLING);
  const question = useSheet<string>();
  const problem = useSheet<string>();
  const onDeleteZiridu = (reason: string) => {
    const tellFailure = failureTeller(strings.orderNotCancelled, (text) =>
      question.close(() => problem.open(text)),
    );
    const cancellation = { id: question.value, body: { reason } };
    void locked(CANCELLING, () => cancel(cancellation).then(() => question.close(), tellFailure));
  };
  return (
    <>
      <MedicalTestsHOC requestCancelMedicalTest={question.open} isLoading={isLoading} />
      <DeleteMedicalTestModal state={question} onConfirm={onDeleteZiridu} isLoading={isLoading} />
      <ErrorWindow state={problem} />
    </>
  );
}
