import { hashKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLang } from '@/foundation/language';
import { useAppSelector } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import { useUserId } from '@/server/account';
import { extendResult, pageAfter, queryKey, usePagedQuery } from '@/server/query';
import { finishItems } from '@/shared/consultant-card/card-item';
import { useMemberOffer } from '@/server/membership';
import { getPaginatedConsultants } from '@/server/consultants/search';
import { type ConsultantRequest } from '@/server/consultants/search-params';
import {
  type ConsultantFilterSelection,
  type ConsultantListPage,
  type ConsultantSearch,
  type InsuranceData,
} from '@/server/consultants';
import { useInsuranceList, useIsAdult } from './insurance';

/**
 * Which list it is. "doctors" stays idle as soon as a filter applies, because the other list then shows everybody;
 * null never asks. Any other text is a list of its own kind.
 */
export type ListKind = 'doctors' | 'therapists' | 'doctors2' | 'clinics' | '' | (string & {}) | null;

/** What a list was opened for. Some of it decides which consultants the list is about. */
export type OpenedList = NonNullable<ReactNavigation.RootParamList['new-consultants-screen']> & {
  isCoupleTherapyScreen?: boolean;
};

function listKeyOf(kind: ListKind, request: ConsultantRequest) {
  if (request.isHalvioPlusConsultants) return 'halvio-plus-consultants';
  if (kind === 'clinics') return 'clinics-consultants-list';
  if (kind === 'doctors') return 'doctors-list';
  if (request.selfDevelopment) return 'self-development-consultants';
  if (request.isOffer50Discount) return 'discount-list';
  if (request.isCompanyConsultants) return 'company-consultants';
  return request.isCoupleTherapy ? 'couple-therapy-consultants' : 'specialists-list';
}

/** With a filter the other list shows doctors too, and theirs has nothing to add. */
const isOneListForAll = (request: ConsultantRequest) =>
  Boolean(
    request.subcategory ||
    request.selection ||
    request.isCompanyConsultants ||
    request.isOffer50Discount ||
    request.selfDevelopment ||
    request.isCoupleTherapy ||
    request.promotionId ||
    request.businessType ||
    request.typeId ||
    request.name ||
    request.nearestIdleTimeStartDate ||
    request.canHavePackageAppointments,
  );

const nothing = () => {};

/** Milliseconds. Most policies are known by then, and their patients load the list only once. */
const PATIENCE = 500;

/** Who asks: the first of the patient's policies colours the replies to every search. */
function useInsurance(given: InsuranceData | null | undefined) {
  const mayHavePolicy = Boolean(useUserId()) && !given;
  const { data: policies, isLoading, isPaused } = useInsuranceList(nothing, mayHavePolicy, false);
  const adult = useIsAdult();
  const [policy] = policies ?? [];
  const own = policy ? { cchi: policy._id, adult } : null;

  const isExpected = mayHavePolicy && isLoading && !isPaused;
  const [isOverdue, setIsOverdue] = useState(false);
  useEffect(() => {
    if (!isExpected) return;
    const timer = setTimeout(() => setIsOverdue(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isExpected]);
  return { insuranceData: given ?? own, isWaiting: isExpected && !isOverdue };
}

type ListSearch = ConsultantSearch & { opened?: OpenedList };

function useRequest({ opened = {}, ...search }: ListSearch, ownSelection?: ConsultantFilterSelection) {
  const applied = useAppSelector(appliedSelection);
  const request: ConsultantRequest = {
    ...search,
    selection: ownSelection ?? applied,
    isCompanyConsultants: Boolean(opened.isCompanyConsultants || opened.companyId),
    isOffer50Discount: Boolean(opened.isOffer50Discount || search.isOffer50Discount),
    selfDevelopment: Boolean(opened.selfDevelopment),
    isCoupleTherapy: Boolean(opened.isCoupleTherapyScreen),
  };
  return request;
}

const FIVE_MINUTES = 300_000;
let visits = 0;

/** Reads the rows again, where they stand, if they were asked for before the patient's policy was known. */
function useLatePolicy(isLate: boolean, refetch: () => unknown) {
  const askAgain = useEffectEvent(() => void refetch());
  useEffect(() => {
    if (isLate) askAgain();
  }, [isLate]);
}

/**
 * A paged list of consultants. What it was opened for, the applied filters, the patient's insurance and
 * membership are taken into account here. `selection` takes the place of the filter screen's.
 */
export function useConsultants(
  kind: ListKind,
  search: ListSearch = {},
  selection?: ConsultantFilterSelection,
) {
  // Each visit reads its list afresh, and while it lasts a chip that is tapped back brings its rows back at once.
  const [visit] = useState(() => visits);
  // Counted once it is there: a screen may begin to be built several times over.
  useEffect(() => void (visits += 1), []);
  const insurance = useInsurance(search.insuranceData);
  const request = useRequest(search, selection);
  const { insuranceData } = insurance;
  const asker = hashKey([insuranceData]);
  const isIdle = kind === null || (kind === 'doctors' && isOneListForAll(request));
  const listKey = listKeyOf(kind, request);
  const key = queryKey(listKey, request, visit);

  const result = usePagedQuery({
    queryKey: key,
    loadPage: async (page) => {
      const isDoctors = kind === 'doctors';
      const reply = await getPaginatedConsultants({ ...request, insuranceData, listKey, isDoctors, page });
      return { ...reply, asker };
    },
    nextPage: pageAfter('pageCount'),
    enabled: !isIdle && !insurance.isWaiting,
    asksEarly: true,
    staleTime: Infinity,
    refetchOnReconnect: true,
    gcTime: FIVE_MINUTES,
    meta: { persist: false },
  });
  const first = result.firstPage as ConsultantListPage | undefined;
  const isSettled = !isIdle && !result.isFetching && !result.isError;
  useLatePolicy(isSettled && first !== undefined && first.asker !== asker, result.refetch);

  const language = useLang();
  const member = useMemberOffer();
  const data = result.data && finishItems(result.data, language, member);

  return extendResult(result, {
    data,
    isIdle,
    /** Changes with what is searched for. */
    searchId: hashKey(key),
  });
}

export type ConsultantsResult = ReturnType<typeof useConsultants>;
