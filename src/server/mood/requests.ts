import dayjs from 'dayjs';
import { patientId } from '@/foundation/here';
import { preloadImages } from '@/platform/images';
import { asFlag, asList, asRecord, asText, type LocalText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { readConsultant } from '@/server/consultants';
import { isGone } from '@/server/failures';
import { readProgram } from '@/server/programs/records';
import {
  type DailyMood,
  type MoodRecord,
  readMood,
  readMoodRecord,
  readReason,
  readSummary,
} from './records';

export type DateOrder = 'ASC' | 'DESC';
export type Moment = number | null | undefined;

const DAY = 86_400_000;

export const getMoods = async () => ({
  moods: asList(asRecord((await http.get<unknown>('v2.0/api/moods')).data).moods, readMood),
});

export async function getMoodReasonsApi() {
  const { data } = await http.get<unknown>('v2.0/api/mood-reasons');
  const moodReasons = asList(asRecord(data).moodReasons, readReason);
  preloadImages(moodReasons.flatMap(({ image, activeImage }) => [image, activeImage]).filter(Boolean));
  return { moodReasons };
}

export type NewMoodRecord = { mood: string; date: number; nameObj: LocalText };
type MoodRecordChange = Partial<Omit<NewMoodRecord, 'nameObj'>> & {
  id: string;
  date: number;
  nameObj: LocalText;
  /** Null takes it out of the record. */
  reason?: string | null;
  description?: string | null;
};

/** The server answers with the mood's name in one language; lists need both. */
function withName(data: unknown, name: LocalText): MoodRecord {
  const record = readMoodRecord(data);
  return { ...record, mood: { ...record.mood, name } };
}

export const addMoodRecord = async (record: NewMoodRecord) =>
  withName((await http.post<unknown>('v2.0/api/mood-records', record)).data, record.nameObj);

export const editMoodRecord = async (change: MoodRecordChange) =>
  withName(
    (await http.patch<unknown>(path`v2.0/api/mood-records/${change.id}`, change)).data,
    change.nameObj,
  );

/** If the record is gone, an earlier deletion has worked and its reply got lost. */
export async function deleteMoodRecord({ id }: { id: string }) {
  try {
    await http.delete<unknown>(path`v2.0/api/mood-records/${id}`);
  } catch (failure) {
    if (!isGone(failure)) throw failure;
  }
  return { id };
}

/** A week or a month comes in one page. A day and the whole history come in pages of ten. */
function limitFor(start: Moment, end: Moment) {
  const days = ((end ?? 0) - (start ?? 0)) / DAY;
  if (days > 7) return 93;
  return days > 1 ? 21 : 10;
}

export async function getMoodRecords(
  page: number,
  patient: string,
  start: Moment,
  end: Moment,
  sortByDate: DateOrder = 'ASC',
) {
  const params = {
    page,
    patient,
    startDate: start ?? undefined,
    endDate: end ?? undefined,
    sortByDate,
    limit: limitFor(start, end),
  };
  const { data } = await http.get<unknown>('v2.0/api/mood-records', { params });
  return { ...readPage(data, readMoodRecord), sortByDate };
}

/** A record that may have been added. Nobody has two of the same moment: the app sets it, to the millisecond. */
export async function findMoodRecord({ mood, date, nameObj }: NewMoodRecord) {
  const day = dayjs(date);
  const [start, end] = [day.startOf('day').valueOf(), day.endOf('day').valueOf()];
  const { data } = await getMoodRecords(1, patientId() ?? '', start, end, 'DESC');
  const found = data.find((record) => record.date === date && record.mood._id === mood);
  return found && { ...found, mood: { ...found.mood, name: nameObj } };
}

export async function getMoodRecordsSummary(patientId: string, start: number, end: number) {
  const params = { start_date: new Date(start).toISOString(), end_date: new Date(end).toISOString() };
  const address = path`v2.0/api/patient/${patientId}/mood-records-summary`;
  return readSummary((await http.get<unknown>(address, { params })).data);
}

export async function getMoodCounterSummary(patientId: string, moodId: string) {
  const address = path`v2.0/api/patient/${patientId}/mood-counter-summary/${moodId}`;
  return (await http.get<{ counter?: number }>(address)).data;
}

/** Null on a day without a mood. */
export async function getMoodByDateApI(date: number): Promise<DailyMood | null> {
  const { data } = await http.get<unknown>(path`v2.0/api/patient-daily-moods/by-date?date=${date}`);
  const daily = asRecord(asRecord(data).dailyMood);
  return daily.mood ? { _id: asText(daily._id), mood: readMood(daily.mood) } : null;
}

export async function getMoodRecommendationAvailabilityApI(day: number) {
  const address = path`v2.0/api/patient-daily-moods/recommendation-availability?date=${day}`;
  return asFlag(asRecord((await http.get<unknown>(address)).data).shouldShowRecommendation);
}

/** If this fails, the recommendations are shown once more. */
export async function showRecommendationsApi(dailyMoodId: string): Promise<unknown> {
  try {
    const change = { isRecommendationDisplayed: true };
    return (await http.patch<unknown>(path`v2.0/api/patient-daily-moods/${dailyMoodId}`, change)).data;
  } catch {
    return undefined;
  }
}

export const getMoodRecommendedConsultantsAPI = async (subcategoryId: string, patientId: string, page = 1) =>
  readPage(
    (
      await http.get<unknown>(
        path`api/moods-subcategories/consultants?patientId=${patientId}&subcategory=${subcategoryId}&page=${page}&limit=2`,
      )
    ).data,
    readConsultant,
  );

export async function getMoodRecommendedProgramsAPI(subcategoryId?: string) {
  if (!subcategoryId) return [];
  const address = path`v2.0/api/programs?sortByOrder=DESC&subCategories=${subcategoryId}`;
  return asList(asRecord((await http.get<unknown>(address)).data).data, readProgram);
}
