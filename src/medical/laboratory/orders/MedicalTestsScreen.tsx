import { strings } from '@/foundation/strings';
import { useDeleteZiridu } from '@/server/medical';
import { failureTeller } from '@/shared/tell-failure';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { DeleteMedicalTestModal } from './DeleteMedicalTestModal';
import { MedicalTestsHOC } from './MedicalTestsHOC';

/** The patient's laboratory orders. One that still waits for its result can be cancelled. */
export default function MedicalTests() {
  const cancellation = useDeleteZiridu();
  const question = useSheet<string>();
  const problem = useSheet<string>();
  const onDeleteZiridu = (reason: string) =>
    cancellation.mutate(
      { id: question.value, body: { reason } },
      {
        onSuccess: () => question.close(),
        onError: failureTeller(strings.orderNotCancelled, (text) => question.close(() => problem.open(text))),
      },
    );
  return (
    <>
      <MedicalTestsHOC requestCancelMedicalTest={question.open} isLoading={cancellation.isLoading} />
      <DeleteMedicalTestModal
        state={question}
        onConfirm={onDeleteZiridu}
        isLoading={cancellation.isLoading}
      />
      <ErrorWindow state={problem} />
    </>
  );
}
