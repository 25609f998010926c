import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { vibrate } from '@/foundation/constants';
import { patientId } from '@/foundation/here';
import { down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { asText, type Fields } from '@/server/app-types';
import {
  getPatientProfile,
  updatePatientApi,
  updateStoredPatient,
  usePatientProfile,
  useSaveProfile,
} from '@/server/patient';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { useNextStep } from '@/shared/questions/use-next-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { HelpLines } from '../answers/HelpLines';
import { ProfileGate } from '../answers/ProfileGate';
import { QuestionFooter } from '../answers/QuestionFooter';
import { YearAnswer } from '../answers/QuestionsPicker';
import { isYes } from '../answers/stored-choices';
import { TextAnswer } from '../answers/TextAnswer';
import { useAnswers } from '../answers/use-answers';
import { useAnswersProblem } from '../answers/use-save-problem';
import { askedQuestions, completeAnswers, hintOf, type IntakeQuestion } from './questions';

/** The personal questions, one on each page. */
export default function PatientQuestions() {
  return (
    <AppScreenContainer>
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
  // The draft goes once the page has slid out of view. Until then it would show the earlier answers.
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
  // The patient can leave even if a request never ends: the answers stay until they are stored.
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
            hint={hintOf(question, answers)}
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

interface IntakePageProps {
  question: IntakeQuestion;
  answer: unknown;
  /** What a patient who may be in danger needs now. */
  hint: IntakeQuestion['hint'];
  onAnswer: (value: string | number) => void;
  /** Called with a choice, after which the questions go on by themselves. */
  onChoose: (value: string) => void;
}

/** One personal question with what was answered so far. */
function IntakePage({ question, answer, hint, onAnswer, onChoose }: IntakePageProps) {
  const { questionKey, chooses, date } = question;
  const text = strings[questionKey];
  return (
    <>
      <AppText accessibilityRole="header" look="headline">
        {text}
      </AppText>
      {chooses ? (
        <Choices
          question={text}
          choices={chooses.map(({ value, key }) => ({ value, text: strings[key] }))}
          chosen={String(answer)}
          onChoose={onChoose}
        />
      ) : date ? (
        <YearAnswer value={answer} onChange={onAnswer} />
      ) : (
        <TextAnswer
          question={text}
          placeholder={strings.typeHere2}
          value={asText(answer)}
          onChange={onAnswer}
        />
      )}
      {hint ? <HelpLines message={strings[hint.key]} danger={hint.danger} /> : null}
    </>
  );
}

interface ChoicesProps {
  /** What is asked, for a screen reader. */
  question: string;
  choices: readonly { value: string; text: string }[];
  chosen: unknown;
  onChoose: (value: string) => void;
}

/** Answers of which one can be chosen. */
const Choices = ({ question, choices, chosen, onChoose }: ChoicesProps) => (
  <View accessibilityRole="radiogroup" aria-label={question} style={styles.list}>
    {choices.map(({ value, text }) => (
      <ChoiceCard key={value} label={text} isChosen={chosen === value} onPress={() => onChoose(value)} />
    ))}
  </View>
);

/** Saves the personal questions, and tells whether that worked. A second press does nothing meanwhile. */
function useSaveAnswers(onFailure: (failure: unknown) => void) {
  const { mutateAsync } = useSaveProfile();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (known: Fields, answersOver: (stored: Fields) => Fields): Promise<boolean> => {
    const id = patientId();
    if (isSaving || !id) return false;
    setIsSaving(true);
    try {
      await mutateAsync({ answers: (stored) => completeAnswers({ ...stored, ...answersOver(stored) }) });
      const mark = { hasBasicPatientProfileData: true };
      // The answers are stored by now. If the mark fails, the patient is only invited once more to begin.
      updatePatientApi(id, mark).catch(() => {});
      updateStoredPatient(id, mark);
      // Saving lasts until this is over: the questions are still in view, and a new answer would be lost.
      await getPatientProfile();
    } catch (failure) {
      onFailure(failure);
      return false;
    } finally {
      setIsSaving(false);
    }
    const { yearOfBirth, gender } = { ...known, ...answersOver(known) };
    report(patientProfileEvents.questionsAnswered, {
      birthYear: (yearOfBirth as number) ?? null,
      gender: (gender as string) ?? null,
    });
    return true;
  };
  return { isSaving, save };
}

const styles = StyleSheet.create({
  list: { gap: down.near },
});
