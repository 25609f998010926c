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
} from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { interruptedAnswers, useKeptAnswers } from '../kept-answers';
import { HelpFiltrationContentsWrapper } from './HelpFiltrationContentsWrapper';
import { isAmong } from './HelpFiltrationDetailsComponent';
import { type HelpFiltrationStepItem } from './step-data';
import { useSteps } from './use-steps';

const MOST_PROBLEMS = 2;

/** Leads somebody who doesn't know whom to choose to two consultants. */
export default function HelpFiltrationScreen() {
  const navigation = useRootNavigation();
  const { isFlowA } = useRouteParams<'help-filtration'>();
  useEffect(() => report(matchingEvents.questionsOpened, { isFlowA }), [isFlowA]);

  const dispatch = useAppDispatch();
  const [interrupted] = useState(() => interruptedAnswers());
  // The guide still reads the answers after this screen has gone, so it's the next visit that clears them.
  useLayoutEffect(() => void dispatch(resetFilter(interrupted?.answers)), [dispatch, interrupted]);
  const answers = useHelpFiltrationQuestionsSelector();
  const steps = useSteps(answers);
  const [index, setIndex] = useState(interrupted?.index ?? 0);
  useKeptAnswers({ answers, index });
  const tooMany = useModalState();

  const choose = ({ key, isMultiChoice }: HelpFiltrationStepItem, value: HelpFiltrationChoice) => {
    const chosen = answers[key];
    const wasChosen = isAmong(chosen, value);
    if (key === 'mainProblems' && chosen.length === MOST_PROBLEMS && !wasChosen) {
      tooMany.onShow();
      return false;
    }
    dispatch(setFilter({ key, value, isMultiChoice }));
    return !isMultiChoice || !wasChosen;
  };

  const finish = () => {
    for (const key of ['subProblems', 'consultantGender'] as const) {
      const offered = steps.find((asked) => asked.key === key)?.questions;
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
      {tooMany.visible ? <ErrorWindow {...tooMany} message={strings.maximumTwoCategory} /> : null}
    </>
  );
}
