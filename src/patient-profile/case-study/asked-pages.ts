import { isYes } from '../answers/stored-choices';
import { type CaseStudyPage, type CaseStudyQuestion, type SelectedValues } from './types';

/** Pages that follow from a "yes" on an earlier one. */
const FOLLOWS: Record<string, string> = {
  '4': 'haveYouThinkSuicide',
  '6': 'haveYouThinkHarmSomeone',
  '10': 'facingDisease',
  '-15': 'didReviewPsychology',
  '-10': 'didUseMedicin',
  '-7': 'familyPsycologyHistory',
  '-5': 'haveChronicDisease',
};

/** Pages that show only their first question until it is answered with "yes". */
const CLOSED = ['3', '5', '9', '11', '13', '14', '-2', '-4'];

export const FIRST_PAGE = '-100';
export const SUCCESS_PAGE = '200';

/** The questions that are asked, given what was answered so far. */
export const askedPages = (pages: CaseStudyPage[], values: SelectedValues, asksBasics: boolean) =>
  pages.filter(({ id }) => {
    const cause = FOLLOWS[id];
    return (!cause || isYes(values[cause])) && (asksBasics || Number(id) >= 0);
  });

export const hidesQuestions = ({ id, questions }: CaseStudyPage, values: SelectedValues) =>
  CLOSED.includes(id) && !isYes(values[questions[0]!.questionKey]);

/** Whether a choice answers all that its page asks, so that the questions can go on by themselves. */
export function completesPage(
  page: CaseStudyPage,
  { questionKey, hint, answers }: CaseStudyQuestion,
  value: string | null,
  before: SelectedValues,
): boolean {
  if (value === null || page.goToNext === false) return false;
  // An answer that shows where to find help must not turn the page, or the patient would miss the help.
  if (hint && !hidesQuestions(page, { ...before, [questionKey]: value })) return false;
  return (
    value === 'false' ||
    (value === 'no-prefer' && answers?.length === 3) ||
    (page.questions.length === 1 && !hidesQuestions(page, before))
  );
}
