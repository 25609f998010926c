import { useEffect, useEffectEvent } from 'react';
import { strings } from '@/foundation/strings';
import { startTask, stopTask, type TaskNotice } from '@/platform/background-task';
import { NotifService } from '@/server/notifications';

/** A phone can leave the notice of a task behind. */
const removeNotices = () =>
  NotifService.getDeliveredNotifications((notices) => {
    for (const { identifier, title, body } of notices) {
      if ([title, body].includes(strings.ongoingCall)) {
        NotifService.removeDeliveredNotificationById(identifier);
      }
    }
  });

/** Keeps the app alive on Android for as long as there is a notice. It begins anew with another `subject`. */
export function useTask(subject: string | undefined, makeNotice: () => TaskNotice) {
  const start = useEffectEvent(() => void startTask(makeNotice()));
  useEffect(() => {
    if (!subject) return undefined;
    start();
    return () => void stopTask().then(removeNotices);
  }, [subject]);
}
