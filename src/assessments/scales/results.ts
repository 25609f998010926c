import { type TestKind } from '@/foundation/store/types';
import { localText } from '@/server/app-types';
import { burnout } from './burnout';
import { type Band, ProbabilityResult, type ScaleContents } from './contents';
import { gad } from './gad';
import { loveLanguage } from './love-language';
import { marriageProblemSolving } from './marriage-problem-solving';
import { marriageReadiness } from './marriage-readiness';
import { meaningOfLife } from './meaning-of-life';
import { npd } from './npd';
import { phq } from './phq';
import { selfEsteem } from './self-esteem';
import { shyness } from './shyness';
import { wellBeing } from './well-being';
import { yBocs } from './y-bocs';

const contents: Record<TestKind, ScaleContents> = {
  'gad-test': gad,
  'phq-test': phq,
  'selfEsteem-test': selfEsteem,
  'ocd-test': yBocs,
  'burnout-test': burnout,
  'shyness-scale-test': shyness,
  'npd-test': npd,
  'meaning-of-life-test': meaningOfLife,
  'psychological-wellBeing-test': wellBeing,
  'marriage-readiness-test': marriageReadiness,
  'marriage-problem-solving-test': marriageProblemSolving,
  'love-language-test': loveLanguage,
};

/** A record of the server may be of a kind that the app doesn't know yet. */
export const contentsOf = (kind: string): ScaleContents | undefined =>
  Object.hasOwn(contents, kind) ? contents[kind as TestKind] : undefined;

const isIn = ({ below, only }: Band, total: number) =>
  only === undefined ? below === undefined || total < below : total === only;

/** The name of the band in which a total lies. Without a total there is none: it would read as the worst result. */
export function bandOf(kind: string, total: number | null): string | undefined {
  if (total === null || !Number.isFinite(total)) return undefined;
  const bands = Object.entries(contentsOf(kind)?.bands ?? {});
  return bands.find(([, band]) => isIn(band, total))?.[0];
}

const find = (kind: string, total: number | null) => contentsOf(kind)?.bands[bandOf(kind, total) ?? ''];

/** What a result means, in a few words. `extra` asks for the wording of lists, where no number stands beside it. */
export function getResultText(kind: string, total: number | null, extra?: string): string {
  const band = find(kind, total);
  return localText((extra && band?.nameInLists) || band?.name);
}

/** What a result means and what to do next, by paragraphs. */
export const getResultTextDesc = (kind: string, total: number | null): string[] =>
  localText(find(kind, total)?.description).split('\n').filter(Boolean);

/** Above the description of a meaning-of-life result. */
export const getResultTitle = (total: number | null) => localText(find('meaning-of-life-test', total)?.title);

/** Above the description of a psychological well-being result. */
export const getPsychologicalResultTitle = (total: number | null) =>
  localText(find('psychological-wellBeing-test', total)?.title);

/** The total that fills the half ring. */
const maxima: Record<TestKind, number> = {
  'burnout-test': 3.88,
  'selfEsteem-test': 41,
  'phq-test': 27,
  'ocd-test': 41,
  'gad-test': 21,
  'shyness-scale-test': 70,
  'npd-test': 16,
  'meaning-of-life-test': 273,
  'psychological-wellBeing-test': 90,
  'marriage-readiness-test': 125,
  'marriage-problem-solving-test': 72,
  'love-language-test': 5,
};

/** Nothing for a measure that the app doesn't know. */
export const maximumOf = (kind: string | undefined) =>
  kind !== undefined && Object.hasOwn(maxima, kind) ? maxima[kind as TestKind] : undefined;

/** How much of a whole ring a result fills. The upper half is all that shows, so 0.5 is full. */
export function calculateProgress(kind: string | undefined, total: number | null | undefined): number {
  const maximum = maximumOf(kind);
  return maximum && total ? (total / maximum) * 0.5 : 0;
}

function levelOf(kind: TestKind, factor: string, total: number): ProbabilityResult {
  const from = contents[kind].factors?.[factor]?.from;
  if (!from || total >= from.High) return ProbabilityResult.High;
  return total >= from.Average ? ProbabilityResult.Average : ProbabilityResult.Low;
}

/** How strong a part of the meaning of life is. */
export const getMolContentResultText = (factor: string, total: number) =>
  levelOf('meaning-of-life-test', factor, total);

/** How strong a part of psychological well-being is. All six have the same limits. */
export const getPsychologicalContentResultText = (total: number) =>
  levelOf('psychological-wellBeing-test', 'selfAcceptanceFactor', total);

/** A part of a result, as the result screen shows it. */
export interface FactorScoreDetail {
  title: string;
  /** The highest that could be reached. */
  total: number;
  /** What was reached. */
  result: number;
  probabilityResult: ProbabilityResult;
  desc: string;
}

/** The most that a question of these measures adds to its part. */
const best: Partial<Record<string, number>> = {
  'meaning-of-life-test': 7,
  'psychological-wellBeing-test': 5,
};

/** Parts in the order of the server's answer. Those without a total are left out. */
export function factorDetails(
  kind: string,
  parts: readonly { factor: string; questions: number; total: number }[],
): FactorScoreDetail[] {
  const factors = contentsOf(kind)?.factors ?? {};
  return parts.flatMap(({ factor, questions, total }) => {
    const known = Object.hasOwn(factors, factor) ? factors[factor] : undefined;
    const highest = questions * (best[kind] ?? 0);
    if (!known || !total || !highest) return [];
    const probabilityResult = levelOf(kind as TestKind, factor, total);
    return {
      title: localText(known.name),
      total: highest,
      result: total,
      probabilityResult,
      desc: localText(known.descriptions[probabilityResult]),
    };
  });
}
