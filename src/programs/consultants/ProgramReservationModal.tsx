import { ConsultModal } from '@/booking';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { AlreadyJoinedSheet } from '../details/AlreadyJoinedSheet';
import { FreeConsultModal } from './FreeConsultModal';
import { useProgramConsultantsContext } from './program-consultants-context';

interface ProgramReservationModalProps {
  /** Receives how far the sheet is open, for the page behind it. */
  translateY: ReportHolder;
}

/** The sheet in which a session of a program, a free one or one that a company pays for is booked. */
export function ProgramReservationModal({ translateY }: ProgramReservationModalProps) {
  const route = useRouteParams<'consultant-profile'>();
  const { showBookingModal, setShowBookingModal, problem, already } = useProgramConsultantsContext();
  const { isFreeConsultants, companyId, fromProgram } = route;
  return (
    <>
      {isFreeConsultants || companyId ? (
        <FreeConsultModal companyId={companyId} translateY={translateY} />
      ) : fromProgram ? (
        <ConsultModal
          isProgram
          route={route}
          show={showBookingModal}
          setShow={setShowBookingModal}
          translateY={translateY}
        />
      ) : null}
      <AlreadyJoinedSheet state={already} />
      <ErrorWindow state={problem} />
    </>
  );
}
