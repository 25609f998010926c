/*
 * Builds the general questionnaire from server lists and two earlier answers. Main problems decide
 * which sub-problems are asked for, and the preferred consultant decides whether gender is asked.
 * The caller passes the current answers on each render, so the list can change length between
 * pages.
 */
import { type FiltrationQuestionsState } from '@/foundation/store/slices/filtration-questions';
import {
  useAppointmentPriceRanges,
  useFindConsultantType,
  useFindLangSettings,
  useFinHelpFiltrationMainCategory,
  useFinHelpFiltrationSubCategory,
} from '@/server/consultants';
import {
  HelpFiltrationDataStep4,
  HelpFiltrationDataStep5,
  HelpFiltrationDataStep7,
  HelpFiltrationDataStep8,
  isDoctor,
  languagesStep,
  mainProblemsStep,
  pricesStep,
  subProblemsStep,
} from './step-data';

/** The questions in their order. Some follow from earlier answers. */
export function useSteps({ mainProblems, favoriteConsultant }: FiltrationQuestionsState) {
  const mainCategories = useFinHelpFiltrationMainCategory();
  const subCategories = useFinHelpFiltrationSubCategory(mainProblems.map(({ id }) => id));
  const types = useFindConsultantType();
  const languages = useFindLangSettings();
  const prices = useAppointmentPriceRanges();
  // Gender is left out only if the first preferred consultant is the doctor; with no answer yet it
  // stays, giving eight questions. Languages become a multiple choice here, on top of what
  // `languagesStep` sets.
  return [
    mainProblemsStep(mainCategories),
    subProblemsStep(subCategories),
    HelpFiltrationDataStep4(types),
    // There are too few doctors to choose among them.
    ...(isDoctor(favoriteConsultant[0]?.id) ? [] : [HelpFiltrationDataStep5()]),
    { ...languagesStep(languages), isMultiChoice: true },
    HelpFiltrationDataStep7(),
    HelpFiltrationDataStep8(),
    pricesStep(prices),
  ];
}
