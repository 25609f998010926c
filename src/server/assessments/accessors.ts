import { type QueryKey } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { useUserId } from '@/foundation/here';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type Fields } from '@/server/app-types';
import { type ConsultantRecord } from '@/server/consultants';
import { shynessTestsKey } from '@/server/courses/cached';
import {
  keyOf,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import {
  getMyBurnoutDataApi,
  getMySelfEsteemDataApi,
  getMyY_BOCSDataApi,
  getTestConsultantsApi,
  getTestOCD_SelfEsteemConsultantsApi,
  getTestsApi,
  getTestsResultsApi,
  getTestsStats,
} from './requests';
import { obsessionItems, renamed, selfEsteemItems } from './items';
import { saveAssessment } from './save-assessment';
import { setNRSScale } from './submissions';

const statsKey = keyOf('tests-stats');

/**
 * Saves a finished self-assessment. The open screens behind it ask again at once: the numbers on the home,
 * and the page of the course against shyness. Everything else that shows results asks when it opens.
 */
export const useSaveAssessment = () =>
  useServerMutation({
    mutationFn: saveAssessment,
    onSuccess(_saved, { kind }) {
      void queryClient.invalidateQueries({ queryKey: statsKey() });
      if (kind === 'shyness-scale-test') {
        void queryClient.invalidateQueries({ queryKey: shynessTestsKey() });
      }
    },
  });

export const useAddNRS = () => useServerMutation({ mutationFn: setNRSScale });

export function useGetTests() {
  const userId = useUserId();
  return usePagedQuery({
    queryKey: ['tests', userId],
    loadPage: (page) => getTestsApi(userId ?? '', page),
    enabled: Boolean(userId),
    meta: privateReply,
  });
}

export function useGetTestsResults(enabled = true) {
  const userId = useUserId();
  return useServerQuery({
    queryKey: ['tests-results', userId],
    queryFn: () => getTestsResultsApi(userId ?? ''),
    enabled: Boolean(userId) && enabled,
    meta: privateReply,
  });
}

export const useTestsStats = () => useServerQuery({ queryKey: statsKey(), queryFn: getTestsStats });

const forNone = { forNarcissistic: false, forOCD: false, forSelfEsteem: false, forBOCS: false };
const anxious = () => getTestConsultantsApi({ forAnxiety: true });
const forCompulsions = () => getTestOCD_SelfEsteemConsultantsApi({ ...forNone, forBOCS: true });

type Question = { key: string[]; load: () => Promise<ConsultantRecord[]> };

const questions: Partial<Record<string, Question>> = {
  GAD: { key: ['GADConsultants'], load: anxious },
  PHQ: { key: ['PHQconsultants'], load: anxious },
  SelfEsteem: {
    key: ['SelfEsteemConsultants'],
    load: () => getTestOCD_SelfEsteemConsultantsApi({ ...forNone, forSelfEsteem: true }),
  },
  npd: {
    key: ['NPDConsltants'],
    load: () => getTestOCD_SelfEsteemConsultantsApi({ ...forNone, forNarcissistic: true }),
  },
  OCD: {
    key: ['OCDconsultants', 'forOCD'],
    load: () => getTestOCD_SelfEsteemConsultantsApi({ ...forNone, forOCD: true }),
  },
};
/** All other scales ask the same question, and so share one entry. */
const otherwise: Question = { key: ['OCDconsultants', 'forBOCS'], load: forCompulsions };

/** "5.3.2024. 09:30 AM". The names are always English, since the list sorts by this text. */
function calculatedTime({ nearestIdleTime }: ConsultantRecord) {
  if (!nearestIdleTime?.time) return strings.none;
  const [day = 1, month = 1, year = 1970] = nearestIdleTime.date.split('/').map(Number);
  return dayjs(new Date(year, month - 1, day))
    .add(Number(nearestIdleTime.time.from), 'minute')
    .locale('en')
    .format('D.M.YYYY. hh:mm A');
}

const withTimes = (list: ConsultantRecord[]) =>
  list.map((consultant) => ({ ...consultant, nearestIdleTimeCalculated: calculatedTime(consultant) }));

const questionOf = (test: string) => questions[test] ?? otherwise;

export function useTestConsultants({ test }: { test: string }) {
  const { key, load } = questionOf(test);
  return useServerQuery({ queryKey: key, queryFn: load, select: withTimes });
}

/** Copies the patient's saved answers into the scale's slice whenever they change. */
function useSavedAnswers(
  queryKey: QueryKey,
  load: () => Promise<Fields | null>,
  enabled: boolean,
  fill: (answers: Fields) => void,
) {
  const { data } = useServerQuery({ queryKey, queryFn: load, enabled });
  useEffect(() => {
    if (data) fill(data);
    // oxlint-disable-next-line react/exhaustive-deps -- only new answers fill the slice again
  }, [data]);
}

/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export function useGetMySelfEsteemData(enabled = true) {
  const dispatch = useAppDispatch();
  useSavedAnswers(['self-seteem-test'], getMySelfEsteemDataApi, enabled, (answers) =>
    dispatch({ type: 'set-userSelfEsteem-all', payload: renamed(answers, selfEsteemItems) }),
  );
}

/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export function useGetMyY_BOCSData(enabled = true) {
  const dispatch = useAppDispatch();
  useSavedAnswers(['y-bocs-test'], getMyY_BOCSDataApi, enabled, (answers) =>
    dispatch({ type: 'set-Y-BOCS-all', payload: renamed(answers, obsessionItems) }),
  );
}

/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export function useGetMyBurnoutData(enabled = true) {
  const dispatch = useAppDispatch();
  useSavedAnswers(['burnout-test'], getMyBurnoutDataApi, enabled, (answers) =>
    dispatch({ type: 'set-burnout-all', payload: answers as Record<string, number> }),
  );
}
