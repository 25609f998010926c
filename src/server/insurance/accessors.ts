import { path } from '@/server/client';
import {
  extendResult,
  fetchPage,
  keyOf,
  pageUnlessLast,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { readSymptom } from './records';
import {
  deleteInsuranceApi,
  getApprovalsList,
  getInsuranceEligibility,
  getInsuranceList,
  getInsuranceSuitableService,
  getMedicalServices,
  InsurancePreauthTriggerApi,
  validateInsurance,
} from './requests';

const TEN_MINUTES = 600_000;

/** `retryOnMount: false` shows the cached reply as it is; otherwise every screen that opens reads it again. */
const reading = (retryOnMount: boolean) =>
  ({
    retry: false,
    gcTime: TEN_MINUTES,
    retryOnMount,
    refetchOnMount: retryOnMount ? 'always' : false,
  }) as const;

type ListOptions = { onError?: (failure: Error) => void; enabled?: boolean; retryOnMount?: boolean };

export const insuranceListKey = keyOf('insurance-list');

export const useInsuranceList = ({ onError, enabled = true, retryOnMount = true }: ListOptions = {}) =>
  usePagedQuery({
    queryKey: insuranceListKey(),
    loadPage: getInsuranceList,
    nextPage: pageUnlessLast,
    onError,
    enabled,
    ...reading(retryOnMount),
  });

export const useValidateInsurance = () => useServerMutation({ mutationFn: validateInsurance });

export const useMedicalServices = (payerId?: string) =>
  useServerQuery({
    queryKey: ['medical-services', payerId],
    queryFn: () => getMedicalServices(payerId ?? ''),
    enabled: Boolean(payerId),
    retry: false,
  });

export function useInsuranceEligibility(cchi?: string, retryOnMount = true) {
  const result = useServerQuery({
    queryKey: ['insurance-eligibility', cchi],
    queryFn: () => getInsuranceEligibility(cchi ?? ''),
    enabled: Boolean(cchi),
    ...reading(retryOnMount),
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(cchi) && result.isLoading;
    },
  });
}

export const useApprovalsList = () =>
  usePagedQuery({ queryKey: ['approvals-list'], loadPage: getApprovalsList, nextPage: pageUnlessLast });

/** Waits until it is known whether the patient is an adult. */
export function useInsuranceSuitableService(consultantId: string | undefined, isAdult: boolean | undefined) {
  const canAsk = Boolean(consultantId) && isAdult !== undefined;
  const result = useServerQuery({
    queryKey: ['insurance-suitable-services', consultantId, isAdult],
    queryFn: () => getInsuranceSuitableService(consultantId ?? '', Boolean(isAdult)),
    enabled: canAsk,
    retry: false,
    gcTime: TEN_MINUTES,
  });
  return extendResult(result, {
    get isLoading() {
      return canAsk && result.isLoading;
    },
  });
}

export const symptomsKey = keyOf('symptoms');

/** An empty text lists every symptom. */
export const useSymptoms = ({ searchName }: { searchName: string }) =>
  usePagedQuery({
    queryKey: symptomsKey(searchName),
    loadPage: (page) =>
      fetchPage(`v2.0/api/insurance/symptoms${searchName ? path`?name=${searchName}` : ''}`, page),
    shape: readSymptom,
  });

/** Each request that arrives is one more approval at the insurer. */
export const useInsurancePreauthTrigger = (appointmentId: string) =>
  useServerMutation({
    mutationKey: ['insurance-preauth', appointmentId],
    mutationFn: InsurancePreauthTriggerApi,
  });

export const useDeleteInsurance = () => useServerMutation({ mutationFn: deleteInsuranceApi });
