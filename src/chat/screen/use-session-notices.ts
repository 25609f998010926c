import { useEffect } from 'react';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { NotifService } from '@/server/notifications';
import { useNoticesRead } from '@/shared/conversation/use-notices-read';

/** After a session, in milliseconds. */
const REMIND_AFTER = 900_000;

/** Takes away the notices of what the patient now sees, and reminds them of the survey after the session. */
export function useSessionNotices(appointment: CurrentAppointment, isFocused: boolean) {
  const { _id, id, completed_at, surveyRate } = appointment;
  useNoticesRead(isFocused, id, _id);

  useEffect(() => {
    if (!completed_at) return;
    // The same for each reminder of a session, so that there is only ever one.
    const reminder = completed_at % 1_000_000;
    if (surveyRate) return NotifService.removeScheduledNotificationById(reminder);
    const date = new Date(completed_at + REMIND_AFTER);
    if (date.getTime() <= Date.now()) return;
    const data = { surveyAppointmentId: _id, action: 'survey-reminder' };
    const { fillQuestionnaire, fillQuestionnaireMessage } = strings;
    NotifService.showScheduledNotification(
      reminder,
      fillQuestionnaire,
      fillQuestionnaireMessage,
      { data },
      {},
      date,
    );
  }, [_id, completed_at, surveyRate]);
}
