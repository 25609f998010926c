import { queryClient, queryKey } from '@/server/query';

const refresh = (name: string) => void queryClient.invalidateQueries({ queryKey: [name] });

export const refreshTickets = () => refresh('myTickets');

const GET_CONSULTANT_QUESTIONS_WITH_ANSWER = 'GET_CONSULTANT_QUESTIONS_WITH_ANSWER';

/** The three newest answers on the consultant's profile. */
export function resetAnswers(consultantId?: string) {
  const key = queryKey(GET_CONSULTANT_QUESTIONS_WITH_ANSWER, consultantId, 3);
  void queryClient.resetQueries({ queryKey: key, exact: true });
}
