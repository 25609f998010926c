import { type TestKind } from '@/foundation/store/types';
import { type Fields, type LocalText } from '@/server/app-types';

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
  /** Whom to call, below the description: such a result can hide thoughts of self-harm. */
  help?: LocalText;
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

/** The published work behind a measure. */
export interface Reference {
  text: LocalText;
  /** It stands before the questions too, not only below the results. */
  isNamedFirst?: boolean;
  /** It is named in English in both languages, from the icon to the last page number. */
  isEnglish?: boolean;
  /** The word "Reference" is left out before it. */
  isBare?: boolean;
}

type Save = (answers: Fields) => Promise<Fields>;

/** All that belongs to a measure: what it asks, what its results mean, how it is told of and saved. */
export interface ScaleContents {
  /** Under which results and reminders are filed. The catalogue has the rest of its names. */
  kind: TestKind;
  /** Stands above every page where the questions have no text of their own. */
  heading?: LocalText;
  /** Stands small above every question and says how it is meant, such as the time it asks about. */
  lead?: LocalText;
  questions: readonly Question[];
  /** From the lowest total to the highest, by the name of the band. */
  bands: Record<string, Band>;
  factors?: Record<string, Factor>;
  /** The most that a question adds to its part. */
  bestAnswer?: number;
  /** The total that fills the half ring. */
  maximum: number;
  /** What the ring of a saved result is filled with: a name of the palette, or a colour that isn't in it. */
  ringColor: string;
  /** Places behind the point of a saved result. */
  decimals?: number;
  /** The description stands in the middle. */
  isCentred?: boolean;
  /** The description is long, and unfolds below the newest result. */
  isFolded?: boolean;
  /** A measure whose questions are our own names none. */
  reference?: Reference;
  /** What a friend reads above the link. It doesn't say how the one who shares is doing. */
  invitation: LocalText;
  /** What patients say of their own result. Its name follows. */
  shared: LocalText;
  /** Sends the answers, as the store holds them. */
  save: Save;
  /** Changes what was saved last, and whether that is shared. */
  change?: Save;
}

export const inBoth = (text: string): LocalText => ({ ar: text, en: text });

/** Questions that are all answered in the same way, by the names under which their answers are stored. */
export const ask = (questions: Record<string, LocalText>, choices: readonly Choice[]): Question[] =>
  Object.entries(questions).map(([key, text]) => ({ key, text, choices }));
