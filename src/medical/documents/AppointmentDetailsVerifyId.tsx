import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface AppointmentDetailsVerifyIdProps {
  /** Of `useSheet`, opened with the prescription. */
  state: SheetState<{ _id: string; hasDispensingOrderRequest?: boolean }>;
  animatedValue?: ReportHolder;
}

/** Leads to the document of a prescription. Holds its place so far. */
export function AppointmentDetailsVerifyId({ state, animatedValue }: AppointmentDetailsVerifyIdProps) {
  return (
    <Sheet isTall state={state} title={strings.prescription} animatedValue={animatedValue}>
      <LaterNotice />
    </Sheet>
  );
}
