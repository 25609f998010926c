import { useState } from 'react';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import {
  type FiltrationQuestionsState,
  type HelpFiltrationChoice,
} from '@/foundation/store/slices/filtration-questions';
import { useAppointmentPriceRanges, useFindLangSettings, useSubcategories } from '@/server/consultants';
import { type ClinicOfList } from '@/shared/opened-list';
import { interruptedAnswers, useKeptAnswers } from '../kept-answers';
import { HelpFiltrationContentsWrapper } from '../questionnaire/HelpFiltrationContentsWrapper';
import { isAmong } from '../questionnaire/HelpFiltrationDetailsComponent';
import {
  type HelpFiltrationStepItem,
  HelpFiltrationDataStep5,
  HelpFiltrationDataStep7,
  languagesStep,
  pricesStep,
  subProblemsStep,
} from '../questionnaire/step-data';
import { useClinicPrices } from '../use-clinic-prices';

const nothing: Partial<FiltrationQuestionsState> = {
  subProblems: [],
  consultantGender: [],
  appointmentsLanguage: [],
  consultantExpertise: [],
  yourBudget: [],
};

/** A clinic's own questions, opened from among the rows of its list. */
export default function SessionsFlowB() {
  const navigation = useRootNavigation();
  const clinic = useRouteParams<'sessions-flow-b'>();
  const steps = useClinicSteps(clinic);
  const [interrupted] = useState(() => interruptedAnswers(clinic));
  const [index, setIndex] = useState(interrupted?.index ?? 0);
  const [answers, setAnswers] = useState({ ...nothing, ...interrupted?.answers });
  useKeptAnswers({ answers, index }, clinic);

  const choose = ({ key, isMultiChoice }: HelpFiltrationStepItem, choice: HelpFiltrationChoice) => {
    const chosen = answers[key] ?? [];
    const wasChosen = isAmong(chosen, choice);
    const others = isMultiChoice ? chosen.filter(({ id }) => id !== choice.id) : [];
    setAnswers({ ...answers, [key]: wasChosen ? others : [...others, choice] });
    return !wasChosen;
  };

  return (
    <HelpFiltrationContentsWrapper
      isFromSessionsFlowB
      steps={steps}
      index={index}
      onTurn={setIndex}
      answers={answers}
      onChoose={choose}
      onEnd={() =>
        navigation.replace('consultant-guide', { ...clinic, ...answers, isFromSessionsFlowB: true })
      }
    />
  );
}

/** What a clinic asks, in its order. */
function useClinicSteps(clinic: ClinicOfList) {
  const { subCategories = [] } = clinic;
  const problems = useSubcategories((all) => all.filter(({ _id }) => subCategories.includes(_id)));
  const languages = useFindLangSettings();
  const ranges = useAppointmentPriceRanges();
  return [
    ...(subCategories.length ? [subProblemsStep(problems)] : []),
    HelpFiltrationDataStep5(),
    languagesStep(languages),
    HelpFiltrationDataStep7(),
    pricesStep(ranges, useClinicPrices(clinic)),
  ];
}
