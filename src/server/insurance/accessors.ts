import { path } from '@/server/client';
import {
  extendResult,
  keyOf,
  pageUnlessLast,
  useCustomMutation,
  usePagedQuery,
  useScrollInfiniteQuery,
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

export const medicalServicesKey = keyOf('medical-services');

export const useMedicalServices = (payerId?: string) =>
  useServerQuery({
    queryKey: medicalServicesKey(payerId),
    queryFn: () => getMedicalServices(payerId ?? ''),
    enabled: Boolean(payerId),
    retry: false,
  });

export const insuranceEligibilityKey = keyOf('insurance-eligibility');

export function useInsuranceEligibility(cchi?: string, retryOnMount = true) {
  const result = useServerQuery({
    queryKey: insuranceEligibilityKey(cchi),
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

export const approvalsListKey = keyOf('approvals-list');

export const useApprovalsList = () =>
  usePagedQuery({ queryKey: approvalsListKey(), loadPage: getApprovalsList, nextPage: pageUnlessLast });

export const insuranceSuitableServicesKey = keyOf('insurance-suitable-services');

export function useInsuranceSuitableService(consultantId: string | undefined, isAdult: boolean) {
  const result = useServerQuery({
    queryKey: insuranceSuitableServicesKey(consultantId, isAdult),
    queryFn: () => getInsuranceSuitableService(consultantId ?? '', isAdult),
    enabled: Boolean(consultantId),
    retry: false,
    gcTime: TEN_MINUTES,
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(consultantId) && result.isLoading;
    },
  });
}

/** Each text has an entry of its own; an empty one lists every symptom. */
export const useSymptoms = ({ searchName }: { searchName: string }) =>
  useScrollInfiniteQuery({
    url: searchName ? path`v2.0/api/insurance/symptoms?name=${searchName}` : 'v2.0/api/insurance/symptoms',
    dependedKey: searchName,
    dependedParams: [searchName],
    shape: readSymptom,
  });

/** Each request that arrives is one more approval at the insurer. */
export const useInsurancePreauthTrigger = (appointmentId: string) =>
  useCustomMutation({
    url: `insurance/preauth/trigger/${appointmentId}`,
    api: InsurancePreauthTriggerApi,
    retryCount: 0,
  });

export const useDeleteInsurance = () => useServerMutation({ mutationFn: deleteInsuranceApi });
