import { path } from '@/server/client';
import {
  extendResult,
  fetchPage,
  keyOf,
  pageUnlessLast,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { isGone, settled } from '@/server/failures';
import { type InsuranceLink, type PolicyHolder, readSymptom } from './records';
import {
  deleteInsuranceApi,
  getApprovalsList,
  getInsuranceEligibility,
  getInsuranceList,
  getInsuranceSuitableService,
  getMedicalServices,
  InsurancePreauthTriggerApi,
  updateInsurancePolicy,
  validateInsurance,
} from './requests';

const TEN_MINUTES = 600_000;

const kept = { retry: false, gcTime: TEN_MINUTES, meta: privateReply } as const;

/** With `retryOnMount: false` the cached reply is shown as it is. Otherwise each screen reads it again. */
const reading = (retryOnMount: boolean) =>
  ({ ...kept, retryOnMount, refetchOnMount: retryOnMount ? 'always' : false }) as const;

/** Without a connection these fail at once, or the patient would wait for an answer without having asked. */
const saysSoOffline = { networkMode: 'always' } as const;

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

const readPoliciesAnew = () => void queryClient.invalidateQueries({ queryKey: insuranceListKey() });

/**
 * Only one policy can be linked. So if there is one after a lost reply, it is this one. The list is read
 * again after every attempt, even if the patient hasn't waited for it.
 */
const linkPolicy = (link: InsuranceLink) =>
  settled(validateInsurance(link), {
    find: async () => (await getInsuranceList(1)).data[0],
  }).finally(readPoliciesAnew);

export const useValidateInsurance = () => useServerMutation({ mutationFn: linkPolicy });

export const useMedicalServices = (payerId?: string) =>
  useServerQuery({
    queryKey: ['medical-services', payerId],
    queryFn: () => getMedicalServices(payerId ?? ''),
    enabled: Boolean(payerId),
    retry: false,
    ...saysSoOffline,
  });

export const eligibilityKey = keyOf('insurance-eligibility');

/** What the insurer says about a policy now, for callers that need an answer to go on. */
export const askEligibility = (cchi: string) =>
  queryClient.fetchQuery({
    queryKey: eligibilityKey(cchi),
    queryFn: () => getInsuranceEligibility(cchi),
    staleTime: 0,
    ...kept,
    ...saysSoOffline,
  });

export function useInsuranceEligibility(cchi?: string, retryOnMount = true) {
  const result = useServerQuery({
    queryKey: eligibilityKey(cchi),
    queryFn: () => getInsuranceEligibility(cchi ?? ''),
    enabled: Boolean(cchi),
    // Buttons ask at the press whether it is answered, long after the screen was drawn.
    notifyOnChangeProps: 'all',
    ...reading(retryOnMount),
    ...saysSoOffline,
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(cchi) && result.isLoading;
    },
  });
}

export const useApprovalsList = () =>
  usePagedQuery({
    queryKey: ['approvals-list'],
    loadPage: getApprovalsList,
    nextPage: pageUnlessLast,
    meta: privateReply,
  });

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
    meta: privateReply,
  });

/** Not repeated, since each request that arrives makes one more approval at the insurer. */
export const useInsurancePreauthTrigger = (appointmentId: string) =>
  useServerMutation({
    mutationKey: ['insurance-preauth', appointmentId],
    mutationFn: InsurancePreauthTriggerApi,
  });

/** Asks the insurer again about a policy, with what the patient says now. */
export const useUpdateInsurancePolicy = (cchi: string) =>
  useServerMutation({
    mutationFn: (holder: PolicyHolder) => updateInsurancePolicy(cchi, holder),
    onSuccess: () => {
      readPoliciesAnew();
      void queryClient.invalidateQueries({ queryKey: eligibilityKey(cchi) });
    },
  });

/** If the policy is gone, it has been deleted: by an attempt whose reply got lost, or on another device. */
export const useDeleteInsurance = () =>
  useServerMutation({
    mutationFn: (cchi: string) =>
      deleteInsuranceApi(cchi).catch((failure: unknown) => {
        if (!isGone(failure)) throw failure;
      }),
    onSuccess: () => void queryClient.resetQueries({ queryKey: insuranceListKey() }),
  });
