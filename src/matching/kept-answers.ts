import { type FiltrationQuestionsState } from '@/foundation/store/slices/filtration-questions';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { type ClinicOfList } from '@/shared/opened-list';

type Kept = {
  answers: Partial<FiltrationQuestionsState>;
  /** The place of the question in view. */
  index: number;
};

const nameOf = (clinic?: ClinicOfList) =>
  clinic ? `questions of ${clinic.subClinics ?? clinic.mainClinics}` : 'matching questions';

/** What a reload has interrupted, of the clinic's questions or of those that are asked without one. */
export const interruptedAnswers = (clinic?: ClinicOfList) => leftUnsaved<Kept>(nameOf(clinic), A_DAY);

/** Stands on the questions, and on the suggestions that follow from them. */
export const useKeptAnswers = (kept: Kept, clinic?: ClinicOfList) => useUnsaved(nameOf(clinic), kept);
