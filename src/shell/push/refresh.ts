import { refreshPost } from '@/server/community/cached-posts';
import { GET_CONSULTANT_QUESTIONS_WITH_ANSWER } from '@/server/consultants';
import { medicalReportsKey } from '@/server/medical';
import { queryClient, queryKey } from '@/server/query';
import { ticketsKey } from '@/server/support';

export const refreshTickets = () => void queryClient.invalidateQueries({ queryKey: ticketsKey() });

/** The patient may have the list open, where the report still shows as requested. */
export const refreshReports = () => void queryClient.invalidateQueries({ queryKey: medicalReportsKey() });

/** The three newest answers on the consultant's profile. */
export function resetAnswers(consultantId?: string) {
  const key = queryKey(GET_CONSULTANT_QUESTIONS_WITH_ANSWER, consultantId, 3);
  void queryClient.resetQueries({ queryKey: key, exact: true });
}

/** The patient may be reading this post. Otherwise pressing the notice would change nothing. */
export function refreshComments(postId?: string) {
  if (postId) void refreshPost(postId);
  void queryClient.invalidateQueries({ queryKey: ['community-notifications'] });
}
