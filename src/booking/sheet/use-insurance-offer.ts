import { useClock } from '@/foundation/clock';
import { strings } from '@/foundation/strings';
import { isHijriDOB, portionOf } from '@/foundation/text';
import { useAppSettings, useUserId } from '@/server/account';
import { asList, asRecord } from '@/server/app-types';
import { type ConsultantProfile, type SessionDuration, useGetDurations } from '@/server/consultants';
import { errorText, replyOf } from '@/server/failures';
import { useInsuranceEligibility, useInsuranceList, useInsuranceSuitableService } from '@/server/insurance';
import { checkIfUserLessThan18year } from '@/server/session';
import { useOwnIdentity } from '@/shared/own-identity';
import { sessionPrice } from '@/shared/price/session-price';

/** Insurers pay for sessions of this length. */
const MINUTES = 15;

/** A session that the insurer pays a part of. */
export type InsuredSession = {
  cchi: string;
  duration: SessionDuration;
  /** The patient's share. */
  insuranceCost: number;
  hijriBirthDate?: string;
};

export type InsuranceOffer = {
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
export function useInsuranceOffer(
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

  const isAdult = useClock(() => !checkIfUserLessThan18year(birthDate));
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
  const { patientShare = 100, maxAmountPaidByPatient = Infinity } = eligibility.data ?? {};
  const offer: InsuranceOffer = {
    price,
    session:
      duration && !isExcluded && !missing.length
        ? {
            cchi: policy._id,
            duration,
            insuranceCost: Math.min(portionOf(price, patientShare), maxAmountPaidByPatient),
            hijriBirthDate: isHijriDOB(birthDate) ? birthDate : undefined,
          }
        : undefined,
    errorMessage: problem(),
    isExcluded,
    ask: () => missing.forEach(({ error, refetch }) => error && !replyOf(error) && void refetch()),
  };
  return { isAsked, offer };
}
