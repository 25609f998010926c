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

/** Choices are saved in both languages, and everything else as it was given. */
function savedAnswer(answers: QuizAnswer[], question: string): Answer | undefined {
  const answer = answers.find((entry) => entry.question === question)?.answer;
  const value = 'ar' in asRecord(answer) ? textOf(answer) : answer;
  return typeof value === 'number' || (typeof value === 'string' && value) ? value : undefined;
}

/** The value that an unanswered question starts with. */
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
    /** What the patient is entering. */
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
    // Answers are saved one by one, so an older copy would ask again for the latest ones.
    gcTime: 0,
    staleTime: 0,
    meta: privateReply,
  });

  // Made only once: later replies must not change what the patient is writing.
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

/** Repeated only a few times, since the patient waits between two questions. */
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
