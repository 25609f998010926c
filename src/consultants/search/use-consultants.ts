import { useFocusEffect } from '@react-navigation/native';
import { hashKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState, useCallback } from 'react';
import { useAfter, useUserId } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { useAppSelector, useAppDispatch } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import {
  type SearchSelection,
  type ConsultantListPage,
  type ConsultantSearch,
  type SearchInsurance,
  noSortChoice,
} from '@/server/consultants';
import { getPaginatedConsultants } from '@/server/consultants/search';
import { type ConsultantRequest, isOneListForAll } from '@/server/consultants/search-params';
import { useMemberOffer } from '@/server/membership';
import { extendResult, pageAfter, queryKey, usePagedQuery } from '@/server/query';
import { finishItems } from '@/shared/consultant-card/card-item';
import { type OpenedList, searchOf } from '@/shared/opened-list';
import { useIsAdult } from '@/shared/own-identity';
import { usePolicies } from './use-policies';

/**
 * Which list it is. "doctors" stays idle as soon as a filter applies, because the other list then shows all of them;
 * null never asks. Any other text is a list of its own kind.
 */
export type ListKind = 'doctors' | 'therapists' | 'doctors2' | 'clinics' | '' | (string & {}) | null;

function listKeyOf(kind: ListKind, request: ConsultantRequest) {
  if (request.isHalvioPlusConsultants) return 'halvio-plus-consultants';
  if (kind === 'clinics') return 'clinics-consultants-list';
  if (kind === 'doctors') return 'doctors-list';
  if (request.selfDevelopment) return 'self-development-consultants';
  if (request.isOffer50Discount) return 'discount-list';
  if (request.isCompanyConsultants) return 'company-consultants';
  return request.isCoupleTherapy ? 'couple-therapy-consultants' : 'specialists-list';
}

/** Milliseconds. Most policies are known by then, and their patients load the list only once. */
const PATIENCE = 500;

/** Who asks: the first of the patient's policies colours the replies to every search. */
function useInsurance(given: SearchInsurance | null | undefined) {
  const mayHavePolicy = Boolean(useUserId()) && !given;
  const {
    data: policies,
    isLoading,
    isPaused,
  } = usePolicies({ enabled: mayHavePolicy, retryOnMount: false });
  const adult = useIsAdult();
  const [policy] = policies ?? [];
  const own = policy ? { cchi: policy._id, adult } : null;

  const isExpected = mayHavePolicy && isLoading && !isPaused;
  const [isOverdue, setIsOverdue] = useState(false);
  useAfter(isExpected ? PATIENCE : undefined, () => setIsOverdue(true));
  return { insuranceData: given ?? own, isWaiting: isExpected && !isOverdue };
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
  { opened = {}, ...search }: ConsultantSearch & { opened?: OpenedList } = {},
  selection?: SearchSelection,
) {
  // Each visit reads its list afresh, and while it lasts a chip that is tapped back brings its rows back at once.
  const [visit] = useState(() => visits);
  // Counted once it is there: a screen may begin to be built several times over.
  useEffect(() => void (visits += 1), []);
  const applied = useAppSelector(appliedSelection);
  const request = { ...searchOf(opened), ...search, selection: selection ?? applied };
  const insurance = useInsurance(request.insuranceData);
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

/** What the patient narrows a list by, above its rows. The choices of the filter screen stand in the store. */
export type ListChoices = Required<
  Pick<
    ConsultantSearch,
    | 'name'
    | 'subcategory'
    | 'businessType'
    | 'typeId'
    | 'selectedTimeSlots'
    | 'nearestIdleTimeStartDate'
    | 'nearestIdleTimeEndDate'
    | 'isHalvioPlusConsultants'
  >
> & { sortBy: typeof noSortChoice };

const nothing: ListChoices = {
  name: '',
  sortBy: noSortChoice,
  subcategory: null,
  businessType: null,
  typeId: null,
  selectedTimeSlots: [],
  nearestIdleTimeStartDate: null,
  nearestIdleTimeEndDate: null,
  isHalvioPlusConsultants: false,
};

/**
 * The search of a list of specialists. Each list shows the controls that it needs, and all of them change `choices`:
 *
 *   const search = useConsultantSearch(opened);
 *   const list = useConsultants('', { opened, ...search.choices });
 *   <FiltersListContainer opened={opened} {...search} />
 *   <ConsultantRows list={list} opened={opened} choices={search.choices} />
 */
export function useConsultantSearch(opened: OpenedList) {
  const [choices, setChoices] = useState(nothing);
  const selection = useAppSelector(appliedSelection);
  useFilterSelection();
  return {
    choices,
    choose: (change: Partial<ListChoices>) => setChoices((before) => ({ ...before, ...change })),
    /** Therapists and doctors come together: there is nothing to switch between, or to explain. */
    isOneList: Boolean(
      isOneListForAll({ ...searchOf(opened), ...choices, selection }) ||
      opened.hideSegments ||
      opened.insuranceData,
    ),
  };
}

export type ListSearch = Pick<ReturnType<typeof useConsultantSearch>, 'choices' | 'choose'>;

/** The filter screen's selection ends with the list that it was made for. What was never applied is dropped earlier. */
function useFilterSelection() {
  const dispatch = useAppDispatch();
  const isApplied = useAppSelector((state) => state.consultantsFilters.filterNow);
  useFocusEffect(
    useCallback(() => {
      if (!isApplied) dispatch({ type: 'set-old-values-in-state' });
    }, [isApplied, dispatch]),
  );
  useEffect(() => () => void dispatch({ type: 'clear-selected-items' }), [dispatch]);
}
