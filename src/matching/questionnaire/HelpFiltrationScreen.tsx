/*
 * Runs the general matching questionnaire and leaves its answers in the store. `useSteps` builds
 * the questions from server data and the answers so far, and the wrapper gets them together with
 * `index`. `choose` writes an answer through `setFilter`, and the changed store leads to a new
 * list of questions. At the end `finish` takes out answers that no longer fit, then opens the
 * guide. The store has to be reset at the start of a visit, either to empty or to the answers of
 * an interrupted one.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import {
  type HelpFiltrationChoice,
  resetFilter,
  setFilter,
  useHelpFiltrationQuestionsSelector,
  type FiltrationQuestionsState,
} from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import {
  useAppointmentPriceRanges,
  useFindConsultantType,
  useFindLangSettings,
  useFinHelpFiltrationMainCategory,
  useFinHelpFiltrationSubCategory,
} from '@/server/consultants';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { interruptedAnswers, useKeptAnswers } from '../kept-answers';
import { HelpFiltrationContentsWrapper } from './HelpFiltrationContentsWrapper';
import { isAmong } from './HelpFiltrationDetailsComponent';
import {
  type HelpFiltrationStepItem,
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

const MOST_PROBLEMS = 2;

/** Questions that lead to two consultants. */
export default function HelpFiltrationScreen() {
  const navigation = useRootNavigation();
  const { isFlowA } = useRouteParams<'help-filtration'>();
  useEffect(() => report(matchingEvents.questionsOpened, { isFlowA }), [isFlowA]);

  const dispatch = useAppDispatch();
  // Read once and kept in state, so the effect below sees the same object on each render. A fresh
  // object would run it again and wipe the answers given since.
  const [interrupted] = useState(() => interruptedAnswers());
  // The guide still reads the answers after this screen has gone, so it's the next visit that clears them.
  useLayoutEffect(() => void dispatch(resetFilter(interrupted?.answers)), [dispatch, interrupted]);
  const answers = useHelpFiltrationQuestionsSelector();
  const steps = useSteps(answers);
  const [index, setIndex] = useState(interrupted?.index ?? 0);
  // Answers and index are kept as a pair because an index means little alone: 3 is the gender
  // question in the full list of eight, but the language question once a doctor is preferred.
  useKeptAnswers({ answers, index });
  const tooMany = useSheet();

  const choose = ({ key, isMultiChoice }: HelpFiltrationStepItem, value: HelpFiltrationChoice) => {
    const chosen = answers[key];
    const wasChosen = isAmong(chosen, value);
    // With two chosen, a third is refused, but pressing one of those two still gets through to be
    // taken out.
    if (key === 'mainProblems' && chosen.length === MOST_PROBLEMS && !wasChosen) {
      tooMany.open();
      return false;
    }
    dispatch(setFilter({ key, value, isMultiChoice }));
    // True for a single choice and for a newly added one of several, false when a press takes an
    // answer out.
    return !isMultiChoice || !wasChosen;
  };

  const finish = () => {
    for (const key of ['subProblems', 'consultantGender'] as const) {
      // Undefined when the question isn't asked, as with gender after choosing a doctor. `isAmong`
      // reads that as an empty list, so its answers are all taken out.
      const offered = steps.find((asked) => asked.key === key)?.questions;
      // For a question with several answers `setFilter` takes out a value that is already there.
      // That is why the call below passes `isMultiChoice: true` even for gender, which is
      // otherwise a single choice.
      for (const value of answers[key]) {
        // Other answers have changed since, and this one no longer belongs to them.
        if (!isAmong(offered, value)) dispatch(setFilter({ key, value, isMultiChoice: true }));
      }
    }
    navigation.replace('consultant-guide');
  };

  return (
    <>
      <HelpFiltrationContentsWrapper
        steps={steps}
        index={index}
        onTurn={setIndex}
        answers={answers}
        onChoose={choose}
        onEnd={finish}
      />
      <ErrorWindow state={tooMany} message={strings.maximumTwoCategory} />
    </>
  );
}

/** The questions in their order. Some follow from earlier answers. */
function useSteps({ mainProblems, favoriteConsultant }: FiltrationQuestionsState) {
  const mainCategories = useFinHelpFiltrationMainCategory();
  const subCategories = useFinHelpFiltrationSubCategory(mainProblems.map(({ id }) => id));
  const types = useFindConsultantType();
  const languages = useFindLangSettings();
  const prices = useAppointmentPriceRanges();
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
