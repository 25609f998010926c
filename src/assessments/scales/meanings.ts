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

const measures: readonly ScaleContents[] = [
  gad,
  phq,
  selfEsteem,
  yBocs,
  burnout,
  shyness,
  npd,
  meaningOfLife,
  wellBeing,
  marriageReadiness,
  marriageProblemSolving,
  loveLanguage,
];

/** A record of the server may be of a kind that the app doesn't know yet. */
export const contentsOf = (kind: string | undefined) => measures.find((measure) => measure.kind === kind);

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

/** What a result means and what to do next, by paragraphs. The help at the end is left out where it stands above. */
export function getResultTextDesc(kind: string, total: number | null, hasHelpAbove = false): string[] {
  const { description, help } = find(kind, total) ?? {};
  return [description, hasHelpAbove ? undefined : help].flatMap((text) =>
    localText(text).split('\n').filter(Boolean),
  );
}

/** Above the description, where a measure has it. */
export const titleOf = (kind: string, total: number | null) => localText(find(kind, total)?.title);
/** @deprecated Nothing uses it; take `titleOf`. */
export const getResultTitle = (total: number | null) => titleOf('meaning-of-life-test', total);
/** @deprecated Nothing uses it; take `titleOf`. */
export const getPsychologicalResultTitle = (total: number | null) =>
  titleOf('psychological-wellBeing-test', total);

/** Whether totals are scores. The languages of love are numbered, but none is more than another. */
export const isScored = (kind: string) =>
  !Object.values(contentsOf(kind)?.bands ?? {}).some(({ only }) => only !== undefined);
export const hasScore = (kind: string, total: number | null) => total !== null && isScored(kind);

/** How much of a whole ring a result fills. The upper half is all that shows, so 0.5 is full. */
export function calculateProgress(kind: string | undefined, total: number | null | undefined): number {
  const maximum = contentsOf(kind)?.maximum;
  return maximum && total ? (total / maximum) * 0.5 : 0;
}

function levelOf(kind: string, factor: string, total: number): ProbabilityResult {
  const from = contentsOf(kind)?.factors?.[factor]?.from;
  if (!from || total >= from.High) return ProbabilityResult.High;
  return total >= from.Average ? ProbabilityResult.Average : ProbabilityResult.Low;
}

/**
 * How strong a part of the meaning of life is.
 * @deprecated Nothing uses it; take `factorDetails`.
 */
export const getMolContentResultText = (factor: string, total: number) =>
  levelOf('meaning-of-life-test', factor, total);

/**
 * How strong a part of psychological well-being is.
 * @deprecated Nothing uses it; take `factorDetails`.
 */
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

/** Parts in the order of the server's answer. Those without a total are left out. */
export function factorDetails(
  kind: string,
  parts: readonly { factor: string; questions: number; total: number }[],
): FactorScoreDetail[] {
  const { factors = {}, bestAnswer = 0 } = contentsOf(kind) ?? {};
  return parts.flatMap(({ factor, questions, total }) => {
    const known = Object.hasOwn(factors, factor) ? factors[factor] : undefined;
    const highest = questions * bestAnswer;
    if (!known || !total || !highest) return [];
    const probabilityResult = levelOf(kind, factor, total);
    return {
      title: localText(known.name),
      total: highest,
      result: total,
      probabilityResult,
      desc: localText(known.descriptions[probabilityResult]),
    };
  });
}
