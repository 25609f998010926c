import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { useConsultantProfileContext, useProgramConsultantsContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useUserId } from '@/server/account';
import { useCheckHaveOldAppointment } from '@/server/appointments';
import { type ConsultantProfile, type ConsultantRecord, singleSession } from '@/server/consultants';
import { errorText } from '@/server/failures';
import { useGuestStep } from '@/shared/guest-step';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { isSingleOnly } from './booking-kind';
import { BookMode } from './ConfirmBookWithInsuranceModal';
import { type ProfileFooterProps } from './ProfileFooter';
import { useInsuranceOffer } from './use-insurance-offer';

/** What books the consultants of a program or a company. */
interface ProgramBooking {
  setSelectedConsultant: (consultant: ConsultantRecord | ConsultantProfile) => void;
  setShowBookingModal: (show: boolean) => void;
}

type Insurance = NonNullable<ReturnType<typeof useInsuranceOffer>['offer']>;

/** Where every booking on a profile begins. */
export function useBookNow(footer: ProfileFooterProps) {
  const { consultant, setShowConsultModal, setErrorModal, onClose, setPaused } = footer;
  const route = useRouteParams<'consultant-profile'>();
  const host = useConsultantProfileContext();
  const programs = useProgramConsultantsContext() as ProgramBooking | undefined;
  const single = singleSession(useRtl());
  const isOfProgram = Boolean(route.fromProgram || route.companyId);
  // Length and package came with the patient.
  const isFixed = Boolean(route.isTransferred || route.isFromTreatmeentPlan);

  const isUsual = !isOfProgram && !isFixed && !isSingleOnly(route) && !route.consultantTreatmentPlan;
  const { offer, isLoading } = useInsuranceOffer(consultant, isUsual);
  const insurance = useSheet<(Insurance & { confirm: (mode: BookMode) => void }) | undefined>();
  const birthDate = useSheet<string>();
  const problem = useSheet<string>();

  const tellStart = (serviceType: 'program' | 'scheduled' | 'insuranceScheduled', insuranceCost?: number) =>
    report(bookingEvents.started, {
      ...consultant,
      name: localText(consultant.nameV2) || consultant.name,
      serviceType,
      insuranceCost,
    });

  const bookOfProgram = () => {
    if (route.fromProgram) tellStart('program');
    onClose?.();
    programs?.setSelectedConsultant(route.fromProgram ?? consultant);
    programs?.setShowBookingModal(true);
  };
  const openSheet = () => {
    onClose?.();
    setShowConsultModal(true);
  };
  const book = () => {
    tellStart('scheduled');
    if (!isFixed) {
      host.setSelectedPackage(undefined);
      host.setDuration(undefined);
    }
    host.setInsuranceCchi('');
    host.setInsuranceCost(0);
    openSheet();
  };
  const bookInsured = ({ duration, cchi, insuranceCost, hijriBirthDate }: Insurance) => {
    tellStart('insuranceScheduled', insuranceCost);
    host.setDuration(duration);
    host.setSelectedPackage(single);
    host.setInsuranceCchi(cchi);
    host.setInsuranceCost(insuranceCost);
    if (hijriBirthDate) birthDate.open(hijriBirthDate);
    else openSheet();
  };

  const begin = () => {
    if (isOfProgram) return bookOfProgram();
    if (!offer) return book();
    insurance.open({
      ...offer,
      confirm: (mode) =>
        insurance.close(() => (mode === BookMode.WithInsurance ? bookInsured(offer) : book())),
    });
  };

  const former = useFormerPatient(consultant);
  const beginAsFormer = useGuestStep(async () => {
    const answer = await former.ask();
    if (answer.failure) return problem.open(answer.failure);
    if (answer.isFormer) return begin();
    onClose?.();
    setErrorModal(true);
  });

  return {
    press() {
      report(bookingEvents.bookNowPressed);
      setPaused?.(true);
      if (consultant.allowOnlyOldPatientsBooking) void beginAsFormer();
      else begin();
    },
    isBusy: isLoading || former.isAsking,
    insurance,
    birthDate,
    openSheet,
    problem,
  };
}

/** Some consultants take nobody whom they haven't met before. */
function useFormerPatient({ id, allowOnlyOldPatientsBooking }: ConsultantProfile) {
  const patientId = useUserId() ?? '';
  const { data: known, refetch } = useCheckHaveOldAppointment({
    consultantId: id,
    patientId,
    enabled: Boolean(patientId) && allowOnlyOldPatientsBooking,
  });
  const [isAsking, setIsAsking] = useState(false);
  return {
    isAsking,
    async ask(): Promise<{ isFormer?: boolean; failure?: string }> {
      if (known) return { isFormer: known.hasOldAppointments };
      // A request would wait for the connection, and the patient with it.
      if (!onlineManager.isOnline()) return { failure: strings.makeSureYourConnected };
      setIsAsking(true);
      const { data, error } = await refetch();
      setIsAsking(false);
      return data ? { isFormer: data.hasOldAppointments } : { failure: errorText(error) };
    },
  };
}
