import { useEffect, useEffectEvent, useRef } from 'react';
import { vibrate } from '@/foundation/constants';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Fields } from '@/server/app-types';
import { usePatientProfile } from '@/server/patient';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { useNextStep } from '@/shared/questions/use-next-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { ProfileGate } from '../answers/ProfileGate';
import { QuestionFooter } from '../answers/QuestionFooter';
import { isYes } from '../answers/stored-choices';
import { useAnswers } from '../answers/use-answers';
import { useAnswersProblem } from '../answers/use-answers-problem';
import { IntakePage } from './IntakePage';
import { askedQuestions, type IntakeQuestion } from './questions';
import { useSaveAnswers } from './use-save-answers';

/** The personal questions, one on each page. */
export default function PatientQuestions() {
  return (
    <AppScreenContainer bottomInsets={useCustomInsets().bottom}>
      <AboveKeyboard>
        <ProfileGate stored={usePatientProfile()} header={<AppHeader title={strings.personalQuestions} />}>
          {({ data }) => <Questions known={data ?? {}} />}
        </ProfileGate>
      </AboveKeyboard>
    </AppScreenContainer>
  );
}

function Questions({ known }: { known: Fields }) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const dispatch = useAppDispatch();
  const problem = useAnswersProblem();
  const { isSaving, save } = useSaveAnswers(problem.tell);

  const draft = useAnswers('personal questions', known);
  const answers: Fields = { ...known, ...draft.answers };
  const asked = askedQuestions(answers);
  const found = asked.findIndex(({ valueKey }) => valueKey === draft.page);
  const index = Math.max(found, 0);
  const isLast = index === asked.length - 1;
  const answer = answers[asked[index]!.valueKey];

  const isSaved = useRef(false);
  // Not before the page has slid out of view: it would show the answers from before.
  const end = useEffectEvent(() => {
    if (isSaved.current) draft.drop();
  });
  useEffect(() => () => end(), []);
  const finish = async () => {
    if (!(await save(known, draft.send())) || problem.isGone()) return;
    isSaved.current = true;
    replaceThis('done-successfully', { message: strings.patientQusetiondSuccessfully });
  };

  const show = (to: number) => {
    if (!isSaving && asked[to]) draft.notePage(asked[to].valueKey);
  };
  const nextStep = useNextStep(() => show(index + 1));
  const turnTo = (to: number) => {
    nextStep.cancel();
    show(to);
  };
  // A server that never answers keeps nobody here: the answers stay until they are stored.
  const goBack = () => (index && !isSaving ? turnTo(index - 1) : navigation.goBack());

  const record = ({ valueKey, action }: IntakeQuestion, value: string | number) => {
    if (isSaving) return;
    draft.note({ [valueKey]: value });
    dispatch({ type: action, payload: value });
  };
  const choose = (question: IntakeQuestion, value: string) => {
    if (isSaving) return;
    vibrate();
    record(question, value);
    if (question.hint && isYes(value)) nextStep.cancel();
    else if (isLast) void finish();
    else nextStep.plan();
  };

  return (
    <>
      <AppHeader title={strings.personalQuestions} action={goBack} />
      <QuestionPages pages={asked} idOf={({ valueKey }) => valueKey} index={index} onBack={goBack}>
        {(question) => (
          <IntakePage
            question={question}
            answer={answers[question.valueKey]}
            onAnswer={(value) => record(question, value)}
            onChoose={(value) => choose(question, value)}
          />
        )}
      </QuestionPages>
      <QuestionFooter
        progress={index / (asked.length - 1)}
        label={isLast ? strings.saveAnswers : answer ? strings.next : strings.skip}
        isQuiet={!isLast && !answer}
        isBusy={isSaving}
        onPress={() => (isLast ? void finish() : turnTo(index + 1))}
      />
      {problem.window}
    </>
  );
}
