import { useEffect, useRef } from 'react';
import { vibrate } from '@/foundation/constants';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Fields } from '@/server/app-types';
import { errorText } from '@/server/failures';
import { usePatientProfile } from '@/server/patient';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { useNextStep } from '@/shared/questions/use-next-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { draftOf, dropDraft, noteAnswers, notePage, useDraft } from '../answers/drafts';
import { ProfileGate } from '../answers/ProfileGate';
import { QuestionFooter } from '../answers/QuestionFooter';
import { isYes } from '../answers/stored-choices';
import { IntakePage } from './IntakePage';
import { askedQuestions, type IntakeQuestion } from './questions';
import { useSaveAnswers } from './use-save-answers';

const DRAFT = 'intake';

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
  const problem = useSheet<string>();
  const { isSaving, save } = useSaveAnswers((failure) => problem.open(errorText(failure)));

  const draft = useDraft(DRAFT);
  const answers: Fields = { ...known, ...draft.answers };
  const asked = askedQuestions(answers);
  const found = asked.findIndex(({ valueKey }) => valueKey === draft.page);
  const index = Math.max(found, 0);
  const isLast = index === asked.length - 1;
  const answer = answers[asked[index]!.valueKey];

  const isSaved = useRef(false);
  useEffect(
    () => () => {
      // Not before the page has slid out of view: it would show the answers from before.
      if (isSaved.current) dropDraft(DRAFT);
    },
    [],
  );
  const finish = async () => {
    if (!(await save(known, draftOf(DRAFT).answers))) return;
    isSaved.current = true;
    replaceThis('done-successfully', { message: strings.patientQusetiondSuccessfully });
  };

  // Whoever swiped back meanwhile would go on answering questions whose end is on its way.
  useEffect(
    () => navigation.setOptions({ gestureEnabled: isSaving ? false : undefined }),
    [navigation, isSaving],
  );

  const show = (to: number) => {
    if (!isSaving && asked[to]) notePage(DRAFT, asked[to].valueKey);
  };
  const nextStep = useNextStep(() => show(index + 1));
  const turnTo = (to: number) => {
    nextStep.cancel();
    show(to);
  };
  const goBack = () => (index ? turnTo(index - 1) : navigation.goBack());

  const record = ({ valueKey, action }: IntakeQuestion, value: string | number) => {
    if (isSaving) return;
    noteAnswers(DRAFT, { [valueKey]: value });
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
      {problem.visible ? (
        <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
      ) : null}
    </>
  );
}
