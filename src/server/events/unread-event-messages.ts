import { useState } from 'react';
import { envConfig } from '@/foundation/env-config';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asNumber, asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';

/** How much the patient hasn't read yet in the chat of an event. */
export function useUnreadEventMessages(eventId = '') {
  const patientId = useUserId();
  const [unread, setUnread] = useState(0);
  useFirebaseListener(() => {
    if (!eventId || !patientId) return undefined;
    return onValue(`${envConfig.totalEventChatCount}/${eventId}/${patientId}`, (value) =>
      setUnread(asNumber(asRecord(value).count)),
    );
  }, [eventId, patientId]);
  return unread;
}
