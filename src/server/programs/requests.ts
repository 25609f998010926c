import { within } from '@/foundation/here';
import { asList, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { readFaq, readReview } from '@/server/reviews';
import { readProgram, readProgramConsultant, readSubscription } from './records';

/** `sortSuffix` is a piece of an address, such as "&sortByRate=true". */
export async function getPrograms(
  page = 1,
  limit = 10,
  subCategories: readonly string[] = [],
  sortSuffix = '',
) {
  const address = path`v2.0/api/programs?sortByOrder=DESC&page=${page}` + sortSuffix;
  const params = { limit, subCategories: subCategories.join(',') || undefined };
  return readPage((await http.get<unknown>(address, { params })).data, readProgram);
}

/** Running programs, finished ones, or without the flag all that the patient has joined. */
export async function getMyPrograms(page: number, isFinished?: boolean) {
  const params = { page, limit: 10, isFinished };
  return readPage((await http.get<unknown>('api/my-programs', { params })).data, readSubscription);
}

async function searchRunning(programId: string) {
  for (let page = 1, last = 1; page <= last; page += 1) {
    const list = await getMyPrograms(page, false);
    const joined = list.data.find(({ program }) => program._id === programId);
    if (joined) return joined._id;
    last = asNumber(list.pageNumber);
  }
  return undefined;
}

/** Milliseconds. A patient who wants to join waits no longer to hear that they have the program already. */
const PATIENCE = 4000;

/**
 * The id of the patient's running subscription to a program. Gives nothing if there is none, or if the server
 * is slow: nobody should be kept from joining by that.
 */
export const findRunningProgram = (programId: string) =>
  within(PATIENCE, searchRunning(programId)).catch(() => undefined);

export const getProgram = async (programId: string) =>
  readProgram((await http.get<unknown>(path`v2.0/api/programs/${programId}?localize=true`)).data);

export const getProgramSubscription = async (subscriptionId: string) =>
  readSubscription((await http.get<unknown>(path`api/program-subscriptions?id=${subscriptionId}`)).data);

export async function getProgramConsultants(programId: string) {
  const { data } = await http.get<unknown>(path`v2.0/api/programs/${programId}/consultants`);
  return readPage(data, readProgramConsultant);
}

export async function getPaginatedProgramReviews(page: number, programId: string) {
  const address = path`v2.0/api/programs/${programId}/subscriptions/rates?page=${page}`;
  return readPage((await http.get<unknown>(address)).data, readReview);
}

export const getProgramFaq = async (programId: string) =>
  readFaq((await http.get<unknown>(path`v2.0/api/programs/${programId}/faq`)).data);

export type ProgramQuestionRecord = {
  _id: string;
  /** "text-input", "MCQ" or, for a point on a scale, "scale". */
  type: string;
  name: LocalText;
  choices: { choice: LocalText }[] | null;
  /** How many points the scale has. */
  scale: number;
};

export async function getQuiz(quizId: string) {
  const quiz = asRecord((await http.get<unknown>(path`v2.0/api/quizzes/${quizId}`)).data);
  const questions = asList(quiz.questions, (value): ProgramQuestionRecord => {
    const question = asRecord(value);
    return {
      ...question,
      _id: asText(question._id),
      type: asText(question.type),
      name: asLocalText(question.name),
      choices: Array.isArray(question.choices)
        ? question.choices.map((entry) => ({
            ...asRecord(entry),
            choice: asLocalText(asRecord(entry).choice),
          }))
        : null,
      scale: asNumber(question.scale),
    };
  });
  return { ...quiz, questions };
}

/** `answer` is a text, a number or, for a choice, a text in both languages. */
export type QuizAnswer = { question: string; answer: unknown };

export async function getQuizAnswers(quizId: string, subscriptionId: string) {
  const address = path`v2.0/api/answers/quiz/${quizId}?subsId=${subscriptionId}`;
  const reply = asRecord((await http.get<unknown>(address)).data);
  const answers = asList(reply.answers, (value): QuizAnswer => {
    const { question, answer } = asRecord(value);
    return { question: asText(question), answer };
  });
  return { ...reply, answers };
}

type GivenAnswer = {
  quiz: string;
  question: string;
  /** The patient's subscription to the program. */
  programSubscription: string;
  answer: string | number | null;
};

/** Milliseconds that a patient waits at a question when the connection is bad. */
const QUIZ = { timeout: 8_000 };

/** Replaces an earlier answer, so sending it twice does no harm. */
export const saveQuizAnswer = async (answer: GivenAnswer) =>
  (await http.put<unknown>('v2.0/api/answers', answer, QUIZ)).data;

type CompletedQuiz = { programSubscriptionId: string; quizId: string; mileStoneId: string };

export const completeQuiz = async (quiz: CompletedQuiz) =>
  (await http.put<unknown>('api/complete-quiz', quiz, QUIZ)).data;

export type ListenedAudio = { audioId: string; programSubscriptionId: string };

export async function updateAudio({ audioId, programSubscriptionId }: ListenedAudio): Promise<ListenedAudio> {
  const address = path`v2.0/api/programs-subscriptions/${programSubscriptionId}/audios/${audioId}/status`;
  await http.patch<unknown>(address, { listened: true });
  return { audioId, programSubscriptionId };
}

type ProgramRating = { programId: string; subscriptionId: string; rate: number; comment: string };

export async function rateProgramApi({ programId, subscriptionId, rate, comment }: ProgramRating) {
  const address = path`v2.0/api/programs/${programId}/subscriptions/${subscriptionId}/rate`;
  return (await http.put<unknown>(address, { rate, comment })).data;
}
