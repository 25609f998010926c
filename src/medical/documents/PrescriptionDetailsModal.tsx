import { strings } from '@/foundation/strings';
import { type DispensingOrder } from '@/server/medical';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Tells where the medicine of a prescription waits: `state` is opened with the pharmacy's order. Holds its place so far. */
export function PrescriptionDetailsModal({ state }: { state: SheetState<DispensingOrder> }) {
  return (
    <Sheet isTall state={state} title={strings.prescription}>
      <LaterNotice />
    </Sheet>
  );
}
