import { useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { useDeleteZiridu } from '@/server/medical';
import { failureTeller } from '@/shared/tell-failure';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { DeleteMedicalTestModal } from './DeleteMedicalTestModal';
import { MedicalTestsHOC } from './MedicalTestsHOC';

const CANCELLING = 'laboratory order';

/** The patient's laboratory orders. One that still waits for its result can be cancelled. */
export default function MedicalTests() {
  const { mutateAsync: cancel } = useDeleteZiridu();
  const question = useSheet<string>();
  const onDeleteZiridu = (reason: string, show: (problem: string) => void) => {
    const tellFailure = failureTeller(strings.orderNotCancelled, (text) => question.close(() => show(text)));
    return cancel({ id: question.value, body: { reason } }).then(question.onClose, tellFailure);
  };
  return (
    <>
      <MedicalTestsHOC requestCancelMedicalTest={question.open} isLoading={useLocked(CANCELLING)} />
      <DeleteMedicalTestModal state={question} lock={CANCELLING} onConfirm={onDeleteZiridu} />
    </>
  );
}
