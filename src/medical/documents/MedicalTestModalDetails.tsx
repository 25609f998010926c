import { strings } from '@/foundation/strings';
import { type ZiriduOrderRecord } from '@/server/medical';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface MedicalTestModalDetailsProps {
  /** Of `useSheet`, opened with the order. */
  state: SheetState<ZiriduOrderRecord>;
}

/** A laboratory order before it is paid. Holds its place so far. */
export function MedicalTestModalDetails({ state }: MedicalTestModalDetailsProps) {
  return (
    <Sheet isTall state={state} title={strings.medicalTests}>
      <LaterNotice />
    </Sheet>
  );
}
