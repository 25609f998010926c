import { report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { useUserId } from '@/foundation/here';
import dayjs from 'dayjs';
import { useRtl } from '@/foundation/language';
import { storage } from '@/foundation/storage';
import { type LanguageCode, strings } from '@/foundation/strings';
import { type ConsultantRecord } from '@/server/consultants';
import { cardFields } from '@/server/consultants/card-fields';
import { getNearestIdleTime } from '@/server/consultants/nearest-slot';
import { extendResult, usePagedQuery, useServerMutation, useServerQuery } from '@/server/query';
import { addToCache, moodRecordsKey, removeFromCache, replaceInCache } from './cached-records';
import { type DailyMood, type MoodOption, shownMood, shownRecord } from './records';
import {
  addMoodRecord,
  type DateOrder,
  deleteMoodRecord,
  editMoodRecord,
  getMoodByDateApI,
  getMoodCounterSummary,
  getMoodReasonsApi,
  getMoodRecommendationAvailabilityApI,
  getMoodRecommendedConsultantsAPI,
  getMoodRecommendedProgramsAPI,
  getMoodRecords,
  getMoodRecordsSummary,
  getMoods,
  type Moment,
  showRecommendationsApi,
} from './requests';

const HOUR = 3_600_000;

/** The daily mood belongs to the server's day. */
const utcDay = () => new Date().setUTCHours(0, 0, 0, 0);

const shownMoods = ({ moods }: { moods: MoodOption[] }) => moods.map(shownMood);

export function useMoods() {
  const { data, isLoading, isError, isPaused } = useServerQuery({
    queryKey: ['moods'],
    queryFn: getMoods,
    select: shownMoods,
    staleTime: HOUR,
  });
  return { data, isLoading, isError, isPaused };
}

export const useGetMoodReasons = (language: LanguageCode) =>
  useServerQuery({ queryKey: ['mood-reasons', language], queryFn: getMoodReasonsApi, staleTime: HOUR });

export function useGetMoodRecords(start: Moment, end: Moment, sortByDate: DateOrder = 'ASC') {
  const userId = useUserId();
  return usePagedQuery({
    queryKey: moodRecordsKey(userId, start, end, sortByDate),
    loadPage: (page) => getMoodRecords(page, userId ?? '', start, end, sortByDate),
    shape: shownRecord,
    enabled: Boolean(userId),
    staleTime: HOUR,
    networkMode: 'offlineFirst',
  });
}

export function useGetMoodRecordsSummary(start: number, end: number) {
  const userId = useUserId();
  return useServerQuery({
    queryKey: ['mood-records-summary', userId, start, end],
    queryFn: () => getMoodRecordsSummary(userId ?? '', start, end),
    enabled: Boolean(userId),
  });
}

export function useGetMoodCounterSummary(moodId?: string) {
  const userId = useUserId();
  const result = useServerQuery({
    queryKey: ['mood-counter-summary', userId, moodId],
    queryFn: () => getMoodCounterSummary(userId ?? '', moodId ?? ''),
    enabled: Boolean(moodId && userId),
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(moodId) && result.isLoading;
    },
  });
}

export function useAddMoodRecord() {
  const userId = useUserId();
  return useServerMutation({
    mutationFn: addMoodRecord,
    onSuccess: (record) => {
      report(moodEvents.recorded, { mood: record.mood.name.en });
      storage.set('@moodModalShownDate', dayjs().format('DD-MM-YYYY'));
      addToCache(userId, record);
    },
  });
}

export const useEditMoodRecord = () =>
  useServerMutation({
    mutationFn: editMoodRecord,
    onSuccess: (record) => {
      report(moodEvents.recorded, { mood: record.mood.name.en, reason: record.reason });
      replaceInCache(record);
    },
  });

export const useDeleteMoodRecord = () =>
  useServerMutation({ mutationFn: deleteMoodRecord, onSuccess: ({ id }) => removeFromCache(id) });

const shownDailyMood = (daily: DailyMood | null) =>
  daily ? { ...daily, mood: shownMood(daily.mood) } : undefined;

export function useMyMood() {
  const { data, isLoading, isError, error } = useServerQuery({
    queryKey: ['my-mood'],
    queryFn: () => getMoodByDateApI(utcDay()),
    select: shownDailyMood,
    retry: false,
  });
  return { data, isLoading, isError, error };
}

export const useGetMoodRecommendationAvailability = (enabled = true) =>
  useServerQuery({
    queryKey: ['moodAvailable'],
    queryFn: () => getMoodRecommendationAvailabilityApI(utcDay()),
    enabled,
  });

export const useRecommedationShowed = () => useServerMutation({ mutationFn: showRecommendationsApi });

const cardOf = (consultant: ConsultantRecord, rtl: boolean) => {
  const { allowOnlyOldPatientsBooking, nearestIdleTime, isScheduleV3 } = consultant;
  return {
    ...consultant,
    ...cardFields(consultant, rtl),
    nearestIdleTime: allowOnlyOldPatientsBooking
      ? strings.none
      : getNearestIdleTime(nearestIdleTime, isScheduleV3, rtl),
    cost: `${consultant.cost / 2}${strings.ryal} / 30 ${strings.min}`,
  };
};

/** Two consultants a page; `indexForAnimation` counts within the page. */
export function useGetMoodRecommendedConsultants(subcategoryId?: string) {
  const userId = useUserId();
  const rtl = useRtl();
  return usePagedQuery({
    queryKey: ['recommendedConsultantMood', subcategoryId],
    loadPage: async (page) => {
      const reply = await getMoodRecommendedConsultantsAPI(subcategoryId ?? '', userId ?? '', page);
      return {
        ...reply,
        data: reply.data.map((consultant, indexForAnimation) => ({ consultant, indexForAnimation })),
      };
    },
    shape: ({ consultant, indexForAnimation }) => ({ ...cardOf(consultant, rtl), indexForAnimation }),
    enabled: Boolean(subcategoryId),
  });
}

export const useGetMoodRecommendedPrograms = (subcategoryId?: string) =>
  useServerQuery({
    queryKey: ['moodProgramRecommend', subcategoryId],
    queryFn: () => getMoodRecommendedProgramsAPI(subcategoryId),
  });
