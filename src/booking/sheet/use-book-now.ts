import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { useConsultantProfileContext } from '@/consultant-profile';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { useAfter, useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { isHijriDOB } from '@/foundation/text';
import { useProgramConsultantsContext } from '@/programs/consultants';
import { useAppSettings } from '@/server/account';
import { asList, asRecord, localText } from '@/server/app-types';
import { useCheckHaveOldAppointment } from '@/server/appointments';
import {
  type ConsultantProfile,
  type SessionDuration,
  singleSession,
  useGetDurations,
} from '@/server/consultants';
import { errorText, replyOf } from '@/server/failures';
import { useInsuranceEligibility, useInsuranceList, useInsuranceSuitableService } from '@/server/insurance';
import { useGuestStep } from '@/shared/guest-step';
import { useIsUnder18, useOwnIdentity } from '@/shared/own-identity';
import { insuredShare, sessionPrice } from '@/shared/price/session-price';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { isSingleOnly } from './booking-kind';
import { BookMode } from './BookMethod';
import { type ProfileFooterProps } from './ProfileFooter';

/** Where every booking on a profile begins. */
export function useBookNow(footer: ProfileFooterProps) {
  const { route, consultant, setShowConsultModal, setErrorModal, onClose, setPaused } = footer;
  const host = useConsultantProfileContext();
  const programs = useProgramConsultantsContext();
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

/** Milliseconds for which a press waits to hear whether the patient is insured. */
const PATIENCE = 3000;

/** A step that what is still loading may change: it follows when that is known, and soon in any case. */
function useOnceKnown(isKnown: boolean, step: () => void) {
  const [isWaiting, setIsWaiting] = useState(false);
  const delay = isKnown ? 0 : PATIENCE;
  useAfter(isWaiting ? delay : undefined, () => {
    setIsWaiting(false);
    step();
  });
  return { isWaiting, start: () => (isKnown ? step() : setIsWaiting(true)) };
}

/** Some consultants take only patients whom they know already. */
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

/** Insurers pay for sessions of this length. */
const MINUTES = 15;

/** A session that the insurer pays a part of. */
type InsuredSession = {
  cchi: string;
  duration: SessionDuration;
  /** The patient's share. */
  insuranceCost: number;
  hijriBirthDate?: string;
};

type InsuranceOffer = {
  /** Without insurance. */
  price: number;
  /** Absent while the insurer is asked, and when the insurance can't be used. */
  session?: InsuredSession;
  errorMessage?: string;
  /** The insurer doesn't pay for this consultant, so there is nothing to choose between. */
  isExcluded: boolean;
  /** Asks again where no answer arrived. */
  ask: () => void;
};

/** What a patient with a policy pays here. The insurer may take minutes to answer, so the offer is there before. */
function useInsuranceOffer(
  consultant: ConsultantProfile,
  isWanted: boolean,
): {
  offer?: InsuranceOffer;
  /** It isn't known yet whether there is a policy that pays for this consultant. */
  isAsked: boolean;
} {
  const isPatient = Boolean(useUserId());
  const { data: settings } = useAppSettings();
  const isEnabled = isWanted && isPatient && Boolean(settings?.enableInsurance);
  const birthDate = useOwnIdentity()?.date_of_birth;
  const policies = useInsuranceList({ enabled: isEnabled, retryOnMount: false });
  const policy = policies.data?.[0];
  const isInsured = isEnabled && policy !== undefined;

  const isAdult = !useIsUnder18();
  const services = useInsuranceSuitableService(isInsured ? consultant.id : undefined, isAdult);
  const eligibility = useInsuranceEligibility(isInsured ? policy._id : undefined, false);
  const lengths = useGetDurations(isInsured);
  const duration = lengths.data?.find((one) => one.duration === MINUTES);
  const isAsked = isEnabled && [policies, services].some(({ data, isFetching }) => !data && isFetching);
  if (!isInsured) return { isAsked };

  const hasNoService = services.data !== undefined && !asList(asRecord(services.data).data, asRecord).length;
  const isExcluded = hasNoService || (lengths.data !== undefined && !duration);
  const price = sessionPrice(consultant.costValue, MINUTES);
  const missing = [services, eligibility, lengths].filter(({ data }) => !data);
  const failure = missing.find(({ isError }) => isError)?.error;
  const problem = () => {
    if (isExcluded) return strings.notWithInsurance;
    if (missing.some(({ isPaused }) => isPaused)) return strings.makeSureYourConnected;
    return failure ? errorText(failure) : undefined;
  };
  const offer: InsuranceOffer = {
    price,
    session:
      duration && !isExcluded && !missing.length
        ? {
            cchi: policy._id,
            duration,
            insuranceCost: insuredShare(price, eligibility.data),
            hijriBirthDate: isHijriDOB(birthDate) ? birthDate : undefined,
          }
        : undefined,
    errorMessage: problem(),
    isExcluded,
    ask: () => missing.forEach(({ error, refetch }) => error && !replyOf(error) && void refetch()),
  };
  return { isAsked, offer };
}
