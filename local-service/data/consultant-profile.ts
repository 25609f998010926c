import { defineData, idOf, type Data } from '../records';
import { QUESTIONS } from './consultant-texts';
import consultantsData from './consultants';

/** A question stays in the language that it was asked in. */
export type Question = { _id: string; consultant: string; question: string; answer?: string };

/** Newest first. */
export default defineData((data: Data) => ({
  questions: data(consultantsData)
    .consultants.filter((_, at) => at % 4 !== 3)
    .flatMap(({ _id: consultant }, at) =>
      QUESTIONS.slice(at % 2).map(([question, answer], place): Question => ({
        _id: idOf(`question ${consultant}`, place),
        consultant,
        question: question.ar,
        answer: answer?.ar,
      })),
    ),
}));
