import { useEffect } from 'react';
import { useAppActive } from '@/foundation/app-active';
import { NotifService } from '@/server/notifications';

/**
 * Takes away the notices of a chat whenever the patient sees it. They belong to what has one of these ids, a session or
 * an event.
 */
export function useNoticesRead(isFocused: boolean, ...ids: (string | undefined)[]) {
  const isInFront = useAppActive() && isFocused;
  const known = ids.filter(Boolean).join(' ');
  useEffect(() => {
    if (!isInFront || !known) return;
    NotifService.getDeliveredNotifications((notices) => {
      for (const { identifier, userInfo } of notices) {
        const belongs = known
          .split(' ')
          // What Android has shown by itself has no data. Its tag, a part of its name here, begins with the id.
          .some((id) => [userInfo?.appointmentId, userInfo?.eventId].includes(id) || identifier.includes(id));
        if (belongs) NotifService.removeDeliveredNotificationById(identifier);
      }
    });
  }, [known, isInFront]);
}
