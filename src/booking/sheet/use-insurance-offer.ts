import { isHijriDOB, portionOf } from '@/foundation/text';
import { useAppSettings, useUserId } from '@/server/account';
import { asList, asRecord } from '@/server/app-types';
import { type ConsultantProfile, useGetDurations } from '@/server/consultants';
import { errorText } from '@/server/failures';
import { useInsuranceEligibility, useInsuranceList, useInsuranceSuitableService } from '@/server/insurance';
import { checkIfUserLessThan18year } from '@/server/session';
import { useOwnIdentity } from '@/shared/own-identity';
import { sessionPrice } from '@/shared/price/session-price';

/** Insurers pay for sessions of this length. */
const MINUTES = 15;

/** What a patient with a policy pays here. Nothing is offered where the insurer doesn't pay for this consultant. */
export function useInsuranceOffer(consultant: ConsultantProfile, isWanted: boolean) {
  const isPatient = Boolean(useUserId());
  const { data: settings } = useAppSettings();
  const isEnabled = isWanted && isPatient && Boolean(settings?.enableInsurance);
  const birthDate = useOwnIdentity()?.date_of_birth;
  const policy = useInsuranceList({ enabled: isEnabled, retryOnMount: false }).data?.[0];
  const isInsured = isEnabled && policy !== undefined;

  const services = useInsuranceSuitableService(
    isInsured ? consultant.id : undefined,
    !checkIfUserLessThan18year(birthDate),
  );
  const eligibility = useInsuranceEligibility(isInsured ? policy._id : undefined, false);
  const lengths = useGetDurations(isInsured);
  const duration = lengths.data?.find((one) => one.duration === MINUTES);
  const hasService = asList(asRecord(services.data).data, asRecord).length > 0;

  const price = sessionPrice(consultant.costValue, MINUTES);
  const { patientShare = 100, maxAmountPaidByPatient = Infinity } = eligibility.data ?? {};
  return {
    isLoading:
      isInsured && [services, eligibility, lengths].some(({ isFetching, data }) => isFetching && !data),
    offer:
      isInsured && hasService && duration
        ? {
            cchi: policy._id,
            duration,
            price,
            insuranceCost: Math.min(portionOf(price, patientShare), maxAmountPaidByPatient),
            errorMessage: eligibility.error ? errorText(eligibility.error) : undefined,
            hijriBirthDate: isHijriDOB(birthDate) ? birthDate : undefined,
          }
        : undefined,
  };
}
