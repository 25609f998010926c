import { useLocked } from '@/foundation/locked';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { useDeleteZiridu, type ZiriduOrderRecord } from '@/server/medical';
import { failureTeller } from '@/shared/tell-failure';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { DeleteMedicalTestModal } from './DeleteMedicalTestModal';
import { MedicalTestsHOC } from './MedicalTestsHOC';
import { MoneyHelp } from './MoneyHelp';

const CANCELLING = 'laboratory order';

const toHelp = () => navigate('HelpCenter');

/** The patient's laboratory orders. One that still waits for its result can be cancelled. */
export default function MedicalTests() {
  const { mutateAsync: cancel } = useDeleteZiridu();
  const question = useSheet<ZiriduOrderRecord>();
  const done = useSheet();
  const onDeleteZiridu = (reason: string, show: (problem: string) => void) => {
    const { _id: id, isPaid } = question.value;
    const tellFailure = failureTeller(strings.orderNotCancelled, (text) => question.close(() => show(text)));
    // The card is gone by then, and with it the way to ask about the money.
    const tellDone = () => question.close(isPaid === false ? undefined : done.open);
    return cancel({ id, body: { reason } }).then(tellDone, tellFailure);
  };
  return (
    <>
      <MedicalTestsHOC
        requestCancelMedicalTest={(_id, order) => question.open(order)}
        isLoading={useLocked(CANCELLING)}
      />
      <DeleteMedicalTestModal
        state={question}
        lock={CANCELLING}
        onConfirm={onDeleteZiridu}
        onHelp={() => question.close(toHelp)}
      />
      <Sheet state={done} title={strings.orderCancelled}>
        <MoneyHelp onHelp={() => done.close(toHelp)} />
      </Sheet>
    </>
  );
}
