import { strings } from '@/foundation/strings';
import { type ZiriduOrderRecord } from '@/server/medical';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface MedicalTestModalProps {
  /** Of `useSheet`, opened with the order. */
  state: SheetState<ZiriduOrderRecord>;
  animatedValue?: ReportHolder;
}

/** The results of a laboratory order. Holds its place so far. */
export function MedicalTestModal({ state, animatedValue }: MedicalTestModalProps) {
  return (
    <Sheet isTall state={state} title={strings.medicalTests} animatedValue={animatedValue}>
      <LaterNotice />
    </Sheet>
  );
}
