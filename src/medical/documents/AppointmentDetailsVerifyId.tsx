import { useEffect } from 'react';
import { lazySheet } from '@/foundation/lazy';
import { strings } from '@/foundation/strings';
import { PrescriptionDetailsModal } from '@/medical/pharmacy';
import { type DispensingOrder } from '@/server/medical';
import { type SheetState, useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';

/**
 * What the sheet gives. An invoice is found by the id of what was paid, a report by the id that it has once
 * it is finished.
 */
export type SheetDocument =
  | { prescription: { _id: string; hasDispensingOrderRequest?: boolean } }
  | { medicalReport: string }
  | { appointment: string }
  | { halvioPlusId: string };

export interface AppointmentDetailsVerifyIdProps {
  /** Of `useSheet<SheetDocument>`. */
  state: SheetState<SheetDocument>;
  animatedValue?: ReportHolder;
  /** On an iPhone the sheet goes before the downloaded file opens. */
  closeToDownload?: boolean;
}

// It brings the identity check along.
const DocumentsSheet = lazySheet(() => import('./DocumentsSheet'));

function idOf(document: SheetDocument) {
  const [named] = Object.values(document) as (string | { _id: string })[];
  return typeof named === 'object' ? named._id : named;
}

/**
 * Gives the patient one of their documents as a PDF, or has the medicine of a prescription prepared by the pharmacy.
 * Before that it makes sure who the patient is.
 */
export function AppointmentDetailsVerifyId({ state, ...rest }: AppointmentDetailsVerifyIdProps) {
  const opened = useOpenedSheet(state);
  const pharmacyOrder = useSheet<DispensingOrder | null>();
  useEffect(() => void DocumentsSheet.preload().catch(() => {}), []);
  const id = opened?.value && idOf(opened.value);
  return (
    <>
      {id ? (
        <SheetPart key={id} state={opened}>
          <DocumentsSheet
            {...rest}
            state={opened}
            document={opened.value!}
            onOrderFound={pharmacyOrder.open}
          />
        </SheetPart>
      ) : null}
      <PrescriptionDetailsModal state={pharmacyOrder} notice={strings.prescriptionAtPharmacy} />
    </>
  );
}
