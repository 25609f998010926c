import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { asRecord, localText, textOf } from '@/server/app-types';
import { useServerQuery } from '@/server/query';
import { getQuiz, getQuizAnswers, type ProgramQuestionRecord, type QuizAnswer } from './requests';

type Answer = string | number;

/** A saved choice is kept in both languages, everything else as it was given. */
function savedAnswer(answers: QuizAnswer[], question: string): Answer | undefined {
  const answer = answers.find((entry) => entry.question === question)?.answer;
  const value = 'ar' in asRecord(answer) ? textOf(answer) : answer;
  return typeof value === 'number' || (typeof value === 'string' && value) ? value : undefined;
}

/** Where an answer begins. A scale starts at its first point, which Arabic has at the other end. */
function firstAnswer({ type, scale }: ProgramQuestionRecord): Answer | null {
  if (type === 'text-input') return '';
  if (type === 'MCQ') return null;
  return strings.getLanguage() === 'ar' ? scale : 1;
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
  };
}
