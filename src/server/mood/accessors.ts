import { report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { useClock } from '@/foundation/clock';
import { useUserId } from '@/foundation/here';
import dayjs from 'dayjs';
import { serverNow } from '@/foundation/server-time';
import { storage } from '@/foundation/storage';
import { type LanguageCode } from '@/foundation/strings';
import { programItem } from '@/server/programs/program-texts';
import { type ProgramRecord } from '@/server/programs/records';
import { isUncertain, settled } from '@/server/failures';
import {
  extendResult,
  keyOf,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import {
  addToCache,
  moodCounterKey,
  moodRecordsKey,
  moodSummaryKey,
  removeFromCache,
  replaceInCache,
} from './cached-records';
import { type DailyMood, type MoodOption, shownMood, shownRecord } from './records';
import {
  addMoodRecord,
  type DateOrder,
  deleteMoodRecord,
  editMoodRecord,
  findMoodRecord,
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
  type NewMoodRecord,
  showRecommendationsApi,
} from './requests';

const HOUR = 3_600_000;

/** The moment at which the server's day began, to which the daily mood belongs. */
const useUtcDay = () => useClock((now) => new Date(now).setUTCHours(0, 0, 0, 0));

const shownMoods = ({ moods }: { moods: MoodOption[] }) => moods.map(shownMood);

export function useMoods() {
  const { data, isLoading, isError, isPaused, isFetching, refetch } = useServerQuery({
    queryKey: ['moods'],
    queryFn: getMoods,
    select: shownMoods,
    staleTime: HOUR,
  });
  return { data, isLoading, isError, isPaused, isFetching, refetch };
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
    meta: privateReply,
  });
}

export function useGetMoodRecordsSummary(start: number, end: number) {
  const userId = useUserId();
  return useServerQuery({
    queryKey: moodSummaryKey(userId, start, end),
    queryFn: () => getMoodRecordsSummary(userId ?? '', start, end),
    enabled: Boolean(userId),
    meta: privateReply,
  });
}

export function useGetMoodCounterSummary(moodId?: string) {
  const userId = useUserId();
  const result = useServerQuery({
    queryKey: moodCounterKey(userId, moodId),
    queryFn: () => getMoodCounterSummary(userId ?? '', moodId ?? ''),
    enabled: Boolean(moodId && userId),
    meta: privateReply,
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(moodId) && result.isLoading;
    },
  });
}

/** Records a mood once: if the reply gets lost, the next press must not record it again. */
async function addOnce(record: NewMoodRecord) {
  try {
    return await settled(addMoodRecord(record), { find: () => findMoodRecord(record) });
  } catch (failure) {
    // The patient is asked to check, and looks at these lists.
    if (isUncertain(failure)) void queryClient.invalidateQueries({ queryKey: moodRecordsKey() });
    throw failure;
  }
}

export function useAddMoodRecord() {
  const userId = useUserId();
  return useServerMutation({
    mutationFn: addOnce,
    onSuccess: (record) => {
      report(moodEvents.recorded, { mood: record.mood.name.en });
      storage.set('@moodModalShownDate', dayjs(serverNow()).format('DD-MM-YYYY'));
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

/** The key contains the day, so that yesterday's mood is never taken for today's. */
export const myMoodKey = keyOf('my-mood');
const moodRecommendationAvailabilityKey = keyOf('moodAvailable');

export function useMyMood() {
  const userId = useUserId();
  const day = useUtcDay();
  const { data, isLoading, isError, error } = useServerQuery({
    queryKey: myMoodKey(userId, day),
    queryFn: () => getMoodByDateApI(day),
    select: shownDailyMood,
    enabled: Boolean(userId),
    retry: false,
    meta: privateReply,
  });
  return { data, isLoading, isError, error };
}

export function useGetMoodRecommendationAvailability(enabled = true) {
  const userId = useUserId();
  const day = useUtcDay();
  return useServerQuery({
    queryKey: moodRecommendationAvailabilityKey(userId, day),
    queryFn: () => getMoodRecommendationAvailabilityApI(day),
    enabled: enabled && Boolean(userId),
    // A stored "yes" would show the same recommendations again after the next start.
    meta: { persist: false },
  });
}

export const useRecommedationShowed = () => useServerMutation({ mutationFn: showRecommendationsApi });

/** Two consultants on a page. `finishItems` makes their cards. */
export function useGetMoodRecommendedConsultants(subcategoryId?: string) {
  const userId = useUserId();
  return usePagedQuery({
    queryKey: ['recommendedConsultantMood', subcategoryId],
    loadPage: async (page) => {
      const reply = await getMoodRecommendedConsultantsAPI(subcategoryId ?? '', userId ?? '', page);
      return {
        ...reply,
        data: reply.data.map((consultant, indexForAnimation) => ({ ...consultant, indexForAnimation })),
      };
    },
    enabled: Boolean(subcategoryId),
  });
}

const shownPrograms = (programs: ProgramRecord[]) => programs.map(programItem);

export const useGetMoodRecommendedPrograms = (subcategoryId?: string) =>
  useServerQuery({
    queryKey: ['moodProgramRecommend', subcategoryId],
    queryFn: () => getMoodRecommendedProgramsAPI(subcategoryId),
    select: shownPrograms,
  });
