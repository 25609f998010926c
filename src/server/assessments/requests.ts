import { asList, asRecord, asText, type Fields } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readConsultant } from '@/server/consultants';
import { readPage, readTime } from '@/server/app-types/read-page';

/** The total is always there: without it nobody could say what the result means. */
export type TestResultRecord = {
  _id: string;
  kind: string;
  total: number | null;
  createdAt: string | number;
};
type LatestResults = { testName: string; results: number[] };
export type TestsStats = Partial<Record<string, number>>;

/** For one measure, the server uses a name that appears nowhere else. */
const readKind = (value: unknown) => {
  const kind = asText(value);
  return kind === 'narcissistic-test' ? 'npd-test' : kind;
};

/**
 * Means come with all their digits. They are cut off, since rounding could lift a mean into the next band.
 * The small addition makes up for the inaccuracy of computed numbers.
 */
export const readTotal = (total: unknown) =>
  typeof total === 'number' && Number.isFinite(total) ? Math.floor(total * 100 + 1e-9) / 100 : null;

const readResult = (value: unknown): TestResultRecord => {
  const result = asRecord(value);
  return {
    _id: asText(result._id) || asText(result.id),
    kind: readKind(result.kind),
    total: readTotal(result.total),
    createdAt: readTime(result.createdAt),
  };
};

export async function getTestsApi(patientId: string, page: number) {
  const params = { patientId, page, limit: 15 };
  return readPage((await http.get<unknown>('v2.0/api/tests', { params })).data, readResult);
}

export async function getTestsResultsApi(patientId: string): Promise<LatestResults[]> {
  const params = { patientId, limit: 6 };
  return asList((await http.get<unknown>('v2.0/api/tests/testResults', { params })).data, (entry) => {
    const { testName, results } = asRecord(entry);
    // A result without a total would be drawn as 0.
    const totals = asList(results, readTotal).filter((total) => total !== null);
    return { testName: readKind(testName), results: totals };
  });
}

/** The server sends each count in a record of its own. */
export async function getTestsStats(): Promise<TestsStats> {
  const { stats } = asRecord((await http.get<unknown>('v2.0/api/tests/stats')).data);
  if (!Array.isArray(stats)) throw new Error('no-data');
  return Object.fromEntries(
    stats.flatMap((entry) => Object.entries(asRecord(entry)).slice(0, 1)),
  ) as TestsStats;
}

/** Null before the first submission. */
const answersOf = async (scale: string): Promise<Fields | null> => {
  const answers = asRecord((await http.get<unknown>(`v2.0/api/tests/${scale}`)).data);
  return Object.keys(answers).length ? answers : null;
};

/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export const getMySelfEsteemDataApi = () => answersOf('selfEsteemTest');
/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export const getMyY_BOCSDataApi = () => answersOf('ocdTest');
/** @deprecated Nothing uses it; take `useKeptAnswers`. */
export const getMyBurnoutDataApi = () => answersOf('burnout-test');

const consultants = async (address: string) =>
  asList(asRecord((await http.get<unknown>(address)).data).data, readConsultant);

export const getTestConsultantsApi = ({ forAnxiety = false }: { forAnxiety?: boolean }) =>
  consultants(
    path`/api/anxiety-and-depression/consultants?forAnxiety=${forAnxiety}&forDepression=${!forAnxiety}`,
  );

type ForScale = { forNarcissistic?: boolean; forOCD?: boolean; forSelfEsteem?: boolean; forBOCS?: boolean };

export function getTestOCD_SelfEsteemConsultantsApi(scale: ForScale) {
  const { forNarcissistic, forOCD = true, forSelfEsteem } = scale;
  let question = 'forBOCS';
  if (forNarcissistic) question = 'forNarcissistic';
  else if (forOCD) question = 'forOCD';
  else if (forSelfEsteem) question = 'forSelfEsteem';
  return consultants(`/api/tests/consultants?${question}=true`);
}
