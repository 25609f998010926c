import { type LocalText } from '@/server/app-types';

/** One of the answers to a question. */
export interface Choice {
  label: LocalText;
  /** What is stored and sent. */
  value: string | number;
  /** The answer is stored under the choice's own name, in place of the question's. */
  key?: string;
  /** Other values under which the server knows the same answer. */
  codes?: readonly string[];
}

export interface Question {
  /** The answer is stored and sent under this name. */
  key: string;
  /** The part of the measure that the question belongs to. */
  factor?: string;
  /** Missing where one heading stands above all questions and the choices say the rest. */
  text?: LocalText;
  /** Above the choices: what the first of them means. */
  header?: LocalText;
  /** Below the choices: what the last of them means. */
  footer?: LocalText;
  choices: readonly Choice[];
}

export interface Band {
  /** The total with which the next band begins. The last band takes all that is left. */
  below?: number;
  /** The only total, where a total names a kind and is no score. */
  only?: number;
  /** Stands below the number. */
  name: LocalText;
  /** Stands in lists, without the number: the name, unless it is given. */
  nameInLists?: LocalText;
  title?: LocalText;
  /** What the result means and what to do next. A line break begins a new paragraph. */
  description: LocalText;
}

/** How strong a part of a measure is. */
export const ProbabilityResult = { High: 'High', Average: 'Average', Low: 'Low' } as const;
export type ProbabilityResult = keyof typeof ProbabilityResult;

export interface Factor {
  name: LocalText;
  /** The totals with which `Average` and `High` begin. */
  from: { Average: number; High: number };
  /** What each of the three means. */
  descriptions: Record<ProbabilityResult, LocalText>;
}

/** What a measure asks, and what its results mean. */
export interface ScaleContents {
  /** Stands above every page where the questions have no text of their own. */
  heading?: LocalText;
  /** Stands small above every question and says how it is meant, such as the time it asks about. */
  lead?: LocalText;
  questions: readonly Question[];
  /** From the lowest total to the highest, by the name of the band. */
  bands: Record<string, Band>;
  factors?: Record<string, Factor>;
}

/** Questions that are all answered in the same way, by the names under which their answers are stored. */
export const ask = (questions: Record<string, LocalText>, choices: readonly Choice[]): Question[] =>
  Object.entries(questions).map(([key, text]) => ({ key, text, choices }));
