import { patientId } from '@/foundation/here';
import { asList, asNumber, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { fetcher, keyOf, queryClient, useServerQuery } from '@/server/query';
import { type ConsultantRecord, readConsultant } from './consultant-record';
import { readStory, type StoryRecord } from './story-records';

const readConsultants = (body: unknown) => asList(body, readConsultant);

/** With the patient's id the server says what this patient has marked: favourites, reminders. */
export async function getConsultant(consultantId: string) {
  const address = path`api/consultants?id=${consultantId}`;
  const patient = patientId();
  const { data } = await http.get<unknown>(patient ? address + path`&patientId=${patient}` : address);
  const [consultant] = readConsultants(data);
  if (!consultant) throw new Error('');
  return consultant;
}

export type ConsultantWithStories = ConsultantRecord & { stories: StoryRecord[] };

/** What fills the cache under `consultantKey`. */
export async function getConsultantWithStories(consultantId: string): Promise<ConsultantWithStories> {
  const consultant = await getConsultant(consultantId);
  return { ...consultant, stories: asList(asRecord(consultant).stories, readStory) };
}

/** The entry that the consultant's profile reads. */
export const consultantKey = keyOf('consultant');

export const consultantInCache = (id: string) =>
  queryClient.getQueryData<ConsultantRecord>(consultantKey(id));

/** Several ids are joined by ",". */
export const useFindConsultantById = ({ consultantId }: { consultantId?: string | null }) =>
  useServerQuery({
    queryKey: ['consultants-by-id', consultantId],
    queryFn: () => fetcher(path`api/consultants?id=${consultantId ?? ''}`),
    enabled: Boolean(consultantId),
    select: readConsultants,
  });

/**
 * The whole response of the consultants who lead a program.
 * @deprecated Nothing uses it; take `getProgramConsultants`.
 */
export const getConsultantsProgramsAPI = (programId: string) =>
  http.get<unknown>(path`v2.0/api/programs/${programId}/consultants`);

export type ConsultantQualityStats = Partial<Record<(typeof scores)[number], number>>;
const scores = [
  'timeAttendance',
  'quietSurroundings',
  'empathySkills',
  'respectCustomerThought',
  'listeningSkills',
  'feelingSaveDuringSession',
] as const;

/** Percentages. One that the server leaves out stays out: it is not a score of 0. */
export async function getConsultantScore(consultantId: string): Promise<ConsultantQualityStats> {
  const { data } = await http.get<unknown>(path`v2.0/api/consultants/${consultantId}/quality-stats`);
  const record = asRecord(data);
  return Object.fromEntries(
    scores.flatMap((score) => (typeof record[score] === 'number' ? [[score, asNumber(record[score])]] : [])),
  );
}

const theScore = (consultantId: string) => ({
  queryKey: ['consultant-score', consultantId],
  queryFn: () => getConsultantScore(consultantId),
});

export const useGetConsultantScore = (consultantId: string) => useServerQuery(theScore(consultantId));

/** What a profile opens with. Asks only once, so that without a connection the tap fails at once. */
export function fetchConsultant(id: string) {
  // Scores have no place on the page until they are loaded. Later they would push down what is being read.
  void queryClient.prefetchQuery(theScore(id));
  return queryClient.fetchQuery({
    queryKey: consultantKey(id),
    queryFn: () => getConsultantWithStories(id),
    retry: false,
    networkMode: 'always',
  });
}
