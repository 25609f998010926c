import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';

interface ProgramReservationModalProps {
  /** Receives how far the sheet is open, for the page behind it. */
  translateY: ReportHolder;
}

/** Booking through a program or a company: its sheet. */
export function ProgramReservationModal(_props: ProgramReservationModalProps) {
  return null;
}
