import { useState } from 'react';
import { asRecord, localText, textOf } from '@/server/app-types';
import { privateReply, queryClient, useServerMutation, useServerQuery } from '@/server/query';
import { myProgramsKey, programSubscriptionKey } from './listened';
import {
  completeQuiz,
  getQuiz,
  getQuizAnswers,
  type ProgramQuestionRecord,
  type QuizAnswer,
  saveQuizAnswer,
} from './requests';

export type Answer = string | number;

/** A saved choice is kept in both languages, everything else as it was given. */
function savedAnswer(answers: QuizAnswer[], question: string): Answer | undefined {
  const answer = answers.find((entry) => entry.question === question)?.answer;
  const value = 'ar' in asRecord(answer) ? textOf(answer) : answer;
  return typeof value === 'number' || (typeof value === 'string' && value) ? value : undefined;
}

/** Where an answer begins. */
function firstAnswer({ type }: ProgramQuestionRecord): Answer | null {
  if (type === 'text-input') return '';
  return type === 'scale' ? 1 : null;
}

function withAnswer(question: ProgramQuestionRecord, answers: QuizAnswer[]) {
  const answer = savedAnswer(answers, question._id);
  return {
    ...question,
    name: localText(question.name),
    choices: question.choices?.map((entry) => ({ ...entry, choiceLabel: localText(entry.choice) })) ?? null,
    answer,
    /** What the patient is about to answer. */
    tempAnswer: answer ?? firstAnswer(question),
    isEditing: answer === undefined,
  };
}

export type ProgramQuestion = ReturnType<typeof withAnswer>;

const none: ProgramQuestion[] = [];

type Quiz = { quizId: string; programSubscriptionId: string };

/** The questions of a joined program's quiz, to be answered one after the other. */
export function useProgramQuestions({ quizId, programSubscriptionId }: Quiz) {
  const quiz = useServerQuery({ queryKey: ['quiz', quizId], queryFn: () => getQuiz(quizId) });
  const answers = useServerQuery({
    queryKey: ['answers', quizId, programSubscriptionId],
    queryFn: () => getQuizAnswers(quizId, programSubscriptionId),
    // Answers are saved one by one: an older copy would ask again for what the patient has just answered.
    gcTime: 0,
    staleTime: 0,
    meta: privateReply,
  });

  // Made once: replies that come later must not take away what is being written.
  const [questions, setQuestions] = useState<ProgramQuestion[]>();
  if (!questions && quiz.data && answers.data) {
    const saved = answers.data.answers;
    setQuestions(quiz.data.questions.map((question) => withAnswer(question, saved)));
  }

  return {
    questionsWithAnswers: questions ?? none,
    updateList: (index: number, changes: Partial<ProgramQuestion>) =>
      setQuestions((list) =>
        list?.map((question, at) => (at === index ? { ...question, ...changes } : question)),
      ),
    isLoading: !questions && (quiz.isLoading || answers.isLoading),
    isError: !questions && (quiz.isError || answers.isError),
    isPaused: !questions && (quiz.isPaused || answers.isPaused),
    refetch() {
      void quiz.refetch();
      void answers.refetch();
    },
  };
}

/** The patient waits for it between two questions, so it soon gives up. */
export const useSaveQuizAnswer = () => useServerMutation({ mutationFn: saveQuizAnswer, repeats: 1 });

export const useCompleteQuiz = () =>
  useServerMutation({
    mutationFn: completeQuiz,
    repeats: 1,
    onSuccess(_reply, { programSubscriptionId }) {
      void queryClient.invalidateQueries({ queryKey: programSubscriptionKey(programSubscriptionId) });
      void queryClient.invalidateQueries({ queryKey: myProgramsKey() });
    },
  });
