import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { useConsultantProfileContext, useProgramConsultantsContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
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
import { type InsuredSession, useInsuranceOffer } from './use-insurance-offer';

/** What books the consultants of a program or a company. */
interface ProgramBooking {
  setSelectedConsultant: (consultant: ConsultantRecord | ConsultantProfile) => void;
  setShowBookingModal: (show: boolean) => void;
}

/** Where every booking on a profile begins. */
export function useBookNow(footer: ProfileFooterProps, route: ConsultantProfileParams) {
  const { consultant, setShowConsultModal, setErrorModal, onClose, setPaused } = footer;
  const host = useConsultantProfileContext();
  const programs = useProgramConsultantsContext() as ProgramBooking | undefined;
  const single = singleSession(useRtl());
  const isOfProgram = Boolean(route.fromProgram || route.companyId);
  // Length and package came with the patient.
  const isFixed = Boolean(route.isTransferred || route.isFromTreatmeentPlan);

  const isUsual = !isOfProgram && !isFixed && !isSingleOnly(route) && !route.consultantTreatmentPlan;
  const { offer, isAsked } = useInsuranceOffer(consultant, isUsual);
  const insurance = useSheet();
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
  const bookInsured = ({ duration, cchi, insuranceCost, hijriBirthDate }: InsuredSession) => {
    tellStart('insuranceScheduled', insuranceCost);
    host.setDuration(duration);
    host.setSelectedPackage(single);
    host.setInsuranceCchi(cchi);
    host.setInsuranceCost(insuranceCost);
    if (hijriBirthDate) birthDate.open(hijriBirthDate);
    else openSheet();
  };

  const beginning = useOnceKnown(!isAsked, () => {
    if (isOfProgram) return bookOfProgram();
    if (!offer || offer.isExcluded) return book();
    offer.ask();
    insurance.open();
  });
  const confirm = (mode: BookMode) => {
    const session = mode === BookMode.WithInsurance ? offer?.session : undefined;
    insurance.close(() => (session ? bookInsured(session) : book()));
  };

  const former = useFormerPatient(consultant);
  const beginAsFormer = useGuestStep(async () => {
    const answer = await former.ask();
    if (answer.failure) return problem.open(answer.failure);
    if (answer.isFormer) return beginning.start();
    onClose?.();
    setErrorModal(true);
  });

  return {
    press() {
      report(bookingEvents.bookNowPressed);
      setPaused?.(true);
      if (consultant.allowOnlyOldPatientsBooking) void beginAsFormer();
      else beginning.start();
    },
    isBusy: beginning.isWaiting || former.isAsking,
    insurance: { sheet: insurance, offer, confirm },
    birthDate,
    openSheet,
    problem,
  };
}

/** Milliseconds. Nobody waits longer to hear whether they are insured. */
const PATIENCE = 3000;

/** A step that what is still loading may change: it follows when that is known, and soon in any case. */
function useOnceKnown(isKnown: boolean, step: () => void) {
  const [isWaiting, setIsWaiting] = useState(false);
  const go = useEffectEvent(() => {
    setIsWaiting(false);
    step();
  });
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => go(), isKnown ? 0 : PATIENCE);
    return () => clearTimeout(timer);
  }, [isWaiting, isKnown]);
  return { isWaiting, start: () => (isKnown ? step() : setIsWaiting(true)) };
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
