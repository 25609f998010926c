import { type Fields } from '@/server/app-types';
import { useDraft } from '@/shared/drafts';
import { type CaseStudyRelative } from '../case-study/types';

/** What was answered in a questionnaire and isn't saved yet. */
type Draft = {
  answers: Fields;
  /** The page on which the patient was last. */
  page?: string;
  /** Somebody of the family who isn't in the answers yet. */
  relative?: CaseStudyRelative;
};

const nothing: Draft = { answers: {}, page: undefined, relative: undefined };

/** The draft of one questionnaire about one person. `current` also knows what came since the last drawing. */
export function useAnswers(name: string) {
  const [draft, change, current] = useDraft(name, nothing);
  return {
    ...draft,
    current,
    note: (answers: Fields) => change({ answers: { ...current().answers, ...answers } }),
    notePage: (page: string) => change({ page }),
    noteRelative: (relative?: CaseStudyRelative) => change({ relative }),
    drop: () => change(nothing),
  };
}
