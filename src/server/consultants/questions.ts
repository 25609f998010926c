import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { mapped } from '@/server/failures';
import { fetchPage, queryClient, queryKey, usePagedQuery } from '@/server/query';

/** @deprecated Nothing uses it; take `GET_CONSULTANT_QUESTIONS_WITH_ANSWER`. */
export const GET_CONSULTANT_QUESTIONS = 'GET_CONSULTANT_QUESTIONS';
/** Lists of answered questions are cached under this name, the consultant's id and the length of the list. */
export const GET_CONSULTANT_QUESTIONS_WITH_ANSWER = 'GET_CONSULTANT_QUESTIONS_WITH_ANSWER';

type About = { consultantId: string };

export class AskConsultantUrls {
  static getConsultantQuestion({ consultantId }: About) {
    return path`v2.0/api/consultants/${consultantId}/questions`;
  }
  static getConsultantQuestionWithAnswer(about: About) {
    return `${AskConsultantUrls.getConsultantQuestion(about)}?withAnswers=true`;
  }
  static askQuestion(about: About) {
    return AskConsultantUrls.getConsultantQuestion(about);
  }
}

/** `answer` is empty until the consultant has answered. */
export type ConsultantQuestionRecord = { _id: string; question: string; answer: string };

function readQuestion(value: unknown): ConsultantQuestionRecord {
  const { _id, question, answer } = asRecord(value);
  return { _id: asText(_id), question: asText(question), answer: asText(answer) };
}

/** The answered questions of a consultant. With a `limit` the list is that long and has no further pages. */
export const useConsultantQuestions = (consultantId: string, limit?: number) =>
  usePagedQuery({
    queryKey: queryKey(GET_CONSULTANT_QUESTIONS_WITH_ANSWER, consultantId, limit),
    loadPage: (page) =>
      fetchPage(AskConsultantUrls.getConsultantQuestionWithAnswer({ consultantId }), page, limit),
    nextPage: limit ? () => undefined : undefined,
    shape: readQuestion,
  });

export async function postConsultantQuestion(consultantId: string, asked: { question: string }) {
  await mapped(http.post<unknown>(AskConsultantUrls.askQuestion({ consultantId }), asked));
}

/**
 * What `useServerMutation` needs to ask a consultant. The lists load again even if the screen has been left
 * by then.
 */
export const askQuestionUseCase = ({ consultantId }: About) => ({
  mutationKey: ['ask-consultant', consultantId],
  mutationFn: async (asked: { question: string }) => {
    await postConsultantQuestion(consultantId, asked);
    // The short list on the profile has the same key with its length at the end.
    void queryClient.resetQueries({ queryKey: queryKey(GET_CONSULTANT_QUESTIONS_WITH_ANSWER, consultantId) });
  },
});
