import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useMemo, useState } from 'react';
import { EventChatContext } from '@/foundation/contexts';
import { envConfig } from '@/foundation/env-config';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useEventDetailsHook } from '@/server/events';
import { NotifService } from '@/server/notifications';
import { useFirebaseListener } from '@/server/realtime';
import { RowActionsProvider } from '@/shared/conversation/conversation';
import { VoicePlayerProvider } from '../voice/VoicePlayerProvider';
import { useEventChatMessages } from './use-event-chat-messages';

/** Gives the screen of a group chat what all that stands in it reads. */
export const EventChatHOC = (Screen: ComponentType) => {
  function Container({ eventId }: { eventId: string }) {
    const isFired = useIsFired(eventId);
    const chat = useEventChatMessages({ isFired });
    const eventQuery = useEventDetailsHook(eventId);
    useEffect(() => removeNotices(eventId), [eventId]);

    const { setTempMessage, sendAgain } = chat;
    // The server takes nothing from somebody who was removed.
    const actions = useMemo(
      () => ({ setTempMessage, sendAgain: isFired ? undefined : sendAgain }),
      [setTempMessage, sendAgain, isFired],
    );
    return (
      <EventChatContext value={{ ...chat, eventQuery, isFired }}>
        <RowActionsProvider value={actions}>
          <VoicePlayerProvider>
            <Screen />
          </VoicePlayerProvider>
        </RowActionsProvider>
      </EventChatContext>
    );
  }
  // The open screen can be told to show another group. Nothing of the first one may stay.
  return function EventChatContainer() {
    const { eventId = '' } = useRouteParams<'event-chat'>();
    return <Container key={eventId} eventId={eventId} />;
  };
};

/**
 * Whether a host has removed the patient. Whoever was removed stays so until the chat is opened anew. Their meeting
 * ends by itself.
 */
function useIsFired(eventId: string) {
  const patientId = useUserId();
  const isFocused = useIsFocused();
  const [isFired, setIsFired] = useState(false);
  useFirebaseListener(() => {
    if (!isFocused || !eventId || !patientId) return undefined;
    return onValue(`${envConfig.EVENT_FIRED_PATIENTS_KEY}/${eventId}/${patientId}`, (value) => {
      if (value) setIsFired(true);
    });
  }, [isFocused, eventId, patientId]);
  return isFired;
}

/** What the device still shows of this chat has been read now. */
const removeNotices = (eventId: string) =>
  NotifService.getDeliveredNotifications((notices) =>
    notices
      .filter(({ userInfo }) => eventId && userInfo?.eventId === eventId)
      .forEach(({ identifier }) => NotifService.removeDeliveredNotificationById(identifier)),
  );
