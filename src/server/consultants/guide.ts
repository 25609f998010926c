import {
  type HelpFiltrationChoice,
  type HelpFiltrationQuestion,
} from '@/foundation/store/slices/filtration-questions';
import { asList, asRecord } from '@/server/app-types';
import { fetcher, keyOf, useServerQuery } from '@/server/query';
import { readConsultant, readNames } from './consultant-record';

/** The chosen answers by question. Some come for one clinic only. */
export type GuideAnswers = Partial<Record<HelpFiltrationQuestion, HelpFiltrationChoice[]>> & {
  mainClinics?: string;
  subClinics?: string;
};

const HOUR = 3_600_000;

const idsOf = (chosen: HelpFiltrationChoice[] = []) => chosen.map(({ id }) => id).join(',') || undefined;

/** Begins so many hours into today, and ends so many hours after today. An hour of 0 sets no bound. */
function timeWindow([time]: HelpFiltrationChoice[] = []) {
  const { min, max } = time ?? {};
  const now = new Date();
  return {
    nearestIdleTimeStartDate: min ? new Date(now).setHours(0, 0, 0, 0) + min * HOUR : undefined,
    nearestIdleEndDate: max ? new Date(now).setHours(23, 59, 59, 999) + max * HOUR : undefined,
  };
}

/** The search parameters for the answers. A question without an answer sets none. */
export function guideParams(answers: GuideAnswers) {
  const [gender] = answers.consultantGender ?? [];
  const [experience] = answers.consultantExpertise ?? [];
  const [budget] = answers.yourBudget ?? [];
  const [lowest, highest] = Array.isArray(budget?.value) ? budget.value : [];
  return {
    shuffle: true,
    limit: 2,
    removeConsultantsWithNoNearestIdleTime: true,
    gender: gender?.value === 'all' ? undefined : gender?.value || undefined,
    speciality: answers.consultantType?.[0]?.value || undefined,
    acceptedLanguage: idsOf(answers.appointmentsLanguage),
    subcategory: idsOf(answers.subProblems),
    types: answers.favoriteConsultant?.[0]?.id || undefined,
    ...timeWindow(answers.time),
    min_cost: lowest,
    max_cost: highest,
    // A lower bound of 0 is an answer too: it includes beginners.
    minExperience: experience?.min,
    maxExperience: experience?.max || undefined,
    mainClinics: answers.mainClinics || undefined,
    subClinics: answers.subClinics || undefined,
  };
}

const ADDRESS = 'v2.0/api/consultants/flows-a';

/** A field in which no problem was chosen means all its problems. The search itself doesn't know fields. */
async function wholeFields({ mainProblems = [], subProblems = [] }: GuideAnswers) {
  if (subProblems.length || !mainProblems.length) return subProblems;
  const params = { mainCategories: idsOf(mainProblems) };
  const problems = readNames(await fetcher<unknown>('v2.0/api/sub-categories', { params }));
  return problems.map(({ _id }) => ({ id: _id }));
}

async function getGuideConsultants(answers: GuideAnswers) {
  const params = guideParams({ ...answers, subProblems: await wholeFields(answers) });
  const { data } = asRecord(await fetcher<unknown>(ADDRESS, { params }));
  if (!Array.isArray(data)) throw new Error('no-data');
  return asList(data, readConsultant);
}

const consultantsGuideKey = keyOf(ADDRESS);

/**
 * Consultants who fit the answers and have time. The server shuffles them, so this asks once for each opening
 * of the guide, which then always shows the same ones.
 */
export const useFindConsultantsGuide = (opening: string, answers: GuideAnswers) =>
  useServerQuery({
    queryKey: consultantsGuideKey(opening),
    queryFn: () => getGuideConsultants(answers),
    // A guest who signs in on one of the profiles has all else read again, and must find the same two here.
    staleTime: 'static',
    gcTime: 0,
  });
