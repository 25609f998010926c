import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { locked, useLocked } from '@/foundation/locked';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import {
  type Answer,
  type ProgramQuestion,
  useCompleteQuiz,
  useProgramQuestions,
  useProgramSubscription,
  useSaveQuizAnswer,
} from '@/server/programs';
import { useDraft } from '@/shared/drafts';
import { useNextStep } from '@/shared/questions/use-next-step';
import { failureTeller } from '@/shared/tell-failure';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

const nothing: Record<string, Answer | undefined> = {};

const isAnswer = (answer: Answer | null | undefined): answer is Answer => Boolean(answer);

/** Whether the answer is missing. Only texts and choices can be: a scale always stands somewhere. */
export const getIsContinueDisabledValue = (question: ProgramQuestion | undefined) =>
  !question || (['text-input', 'MCQ'].includes(question.type) && !isAnswer(question.tempAnswer));

/** A browser forgets them with the tab. */
const notSaved = () => (isPhoneApp ? strings.quizNotSaved : strings.quizNotSavedInTab);

/** Milliseconds in which a second tap still means the page that has just gone. */
const TURNING = 300;

type QuizIds = { quizId: string; programSubscriptionId: string; mileStoneId: string };

const nameOf = ({ quizId, programSubscriptionId }: QuizIds) => `quiz ${quizId} of ${programSubscriptionId}`;

/**
 * False while an answer is being sent that the patient gave before they left and came back. The server would
 * still tell the earlier one, and the new one would seem lost.
 */
export function useHasArrived(ids: QuizIds) {
  const isSending = useLocked(nameOf(ids));
  const [hasArrived, setHasArrived] = useState(!isSending);
  if (!isSending && !hasArrived) setHasArrived(true);
  return hasArrived;
}

/**
 * The questions of a quiz, one after the other. An answer is a draft until the server has it, so that neither
 * a broken connection nor a reload takes it away. What is still missing then goes out with the last answer.
 */
export function useQuiz(ids: QuizIds) {
  const { quizId, programSubscriptionId, mileStoneId } = ids;
  const leave = useRemoveScreen();
  const name = nameOf(ids);
  const [unsent, note, current] = useDraft(name, nothing);
  const { updateList, ...quiz } = useProgramQuestions({ quizId, programSubscriptionId });
  const { data: subscription } = useProgramSubscription(programSubscriptionId);
  const saving = useSaveQuizAnswer();
  const completing = useCompleteQuiz();
  const isSending = useLocked(name);
  const [page, setPage] = useState(0);
  const turnedAt = useRef(0);
  const result = useSheet();
  const problem = useSheet<string>();

  const questionsWithAnswers = quiz.questionsWithAnswers.map((question) => {
    const answer = unsent[question._id];
    // A patient who emptied a saved answer and left finds it again: with an empty field they couldn't go on.
    const isEmptied = answer === '' && !question.isEditing;
    return answer === undefined || isEmptied
      ? question
      : { ...question, tempAnswer: answer, isEditing: true };
  });
  const question = questionsWithAnswers[page];

  const turnTo = (to: number) => {
    turnedAt.current = Date.now();
    // A patient who has gone back while the answer was being sent stays there.
    setPage((now) => (now === page ? to : now));
  };

  const postAnswer = async (id: string) => {
    const answer = current()[id];
    if (!isAnswer(answer)) return;
    await saving.mutateAsync({
      quiz: quizId,
      question: id,
      programSubscription: programSubscriptionId,
      answer,
    });
    const index = questionsWithAnswers.findIndex(({ _id }) => _id === id);
    updateList(index, { answer, tempAnswer: answer, isEditing: false });
    // The answer may have been changed meanwhile. Then the new one has still to be sent.
    if (current()[id] === answer) note({ [id]: undefined });
  };

  const isCompleted = () =>
    subscription?.mileStone
      .find(({ _id }) => _id === mileStoneId)
      ?.quizzes.some((entry) => entry.quiz._id === quizId && entry.completed) ?? false;

  const finish = async () => {
    const missing = questionsWithAnswers.filter(({ _id }) => isAnswer(current()[_id]));
    if (!missing.length && isCompleted()) return leave();
    const tellFailure = failureTeller(strings.quizNotSent, problem.open, notSaved);
    try {
      for (const { _id } of missing) await postAnswer(_id);
      if (!isCompleted()) await completing.mutateAsync({ programSubscriptionId, quizId, mileStoneId });
    } catch (failure) {
      return tellFailure(failure);
    }
    result.open();
  };

  const send = () => {
    if (getIsContinueDisabledValue(question) || Date.now() - turnedAt.current < TURNING) return;
    const { _id, isEditing, tempAnswer } = question!;
    Keyboard.dismiss();
    void locked(name, async () => {
      if (isEditing && isAnswer(tempAnswer)) note({ [_id]: tempAnswer });
      if (page === questionsWithAnswers.length - 1) return finish();
      // Without a connection the patient goes on. The answer stays in the draft.
      if (isEditing) await postAnswer(_id).catch(() => {});
      turnTo(page + 1);
    });
  };
  const step = useNextStep(send);

  return {
    ...quiz,
    questionsWithAnswers,
    page,
    isSending,
    result,
    problem,
    goOn() {
      step.cancel();
      send();
    },
    goBack() {
      step.cancel();
      Keyboard.dismiss();
      turnTo(page - 1);
    },
    /** Keeps what the patient has entered so far. */
    answer(id: string, answer: Answer) {
      // A patient who answers has seen the new page, so the next tap is meant for it.
      turnedAt.current = 0;
      note({ [id]: answer });
    },
    /** Notes a choice, which then turns the page by itself. Until then no other choice counts. */
    choose(id: string, answer: Answer) {
      if (step.isPlanned) return;
      vibrate();
      note({ [id]: answer });
      if (!isSending) step.plan();
    },
    edit() {
      if (question) note({ [question._id]: undefined });
      updateList(page, { isEditing: true });
    },
    leave,
  };
}
