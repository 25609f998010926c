import { type RelationshipRecord } from '@/foundation/store';
import { type Fields } from '@/server/app-types';
import { type Danger } from '../answers/HelpLines';

export type CaseStudyQuestion = {
  id: string;
  /** The name under which the answer is kept. */
  questionKey: string;
  /** Without a type, the patient chooses one answer. */
  questionType?: 'text-input' | 'picker' | 'mcq';
  questionTitle: { title?: string; text: string };
  answers?: readonly { text: string; value: string }[];
  placeholder?: string;
  /** Where the wheel of years stands until one is chosen. */
  likelyYear?: number;
  /** Shown under the answers, with those who can help. */
  hint?: { text: string; danger: Danger };
};

export type CaseStudyPage = {
  /** Below "0" for questions about a member of the family that are asked only once. */
  id: string;
  questions: CaseStudyQuestion[];
  pageTitle?: { text: string };
  isLastPage?: boolean;
  /** The answer without which the page can't be left. */
  pageKey?: string;
  /** False on pages that wait for the button after any answer. */
  goToNext?: false;
  /** Of the list of relatives. */
  questionKey?: string;
};

export type Relation = Omit<RelationshipRecord, 'name'> & { name: string };

/** A relative, as an answer. */
export type CaseStudyRelative = {
  id: string;
  relation: Relation | null;
  age: string;
  martialStatus: string | null;
  relationStatus: string;
};

export type SelectedValues = Fields;
export type AnswerKind = 'yes-no' | 'text-input' | 'picker' | 'mcq' | 'new-member';
export type UpdateSelectedValues = (value: unknown, kind: AnswerKind, key: string) => void;
