import { defineContext } from '@/foundation/define-context';
import { type useQuiz } from './use-quiz';

export const [ProgramQuestionContext, useProgramQuestionsContext] =
  defineContext<ReturnType<typeof useQuiz>>('ProgramQuestionContext');
