import { useState } from 'react';
import { envConfig } from '@/foundation/env-config';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { isKey } from '@/foundation/text';
import { useAppSelector } from '@/foundation/store';
import { onValue } from '@/platform/realtime';
import { sendItemToEventChat } from '@/server/chat';
import { getEventMessages, useGetEventMessages } from '@/server/events';
import { useFirebaseListener } from '@/server/realtime';
import { useConversationData } from '@/shared/conversation/use-conversation-data';
import { framePhoto } from '@/shared/photo-frame';
import { type EventChatState, type EventStatus } from './event-chat-context';

const STATUSES: unknown[] = ['PENDING', 'STARTED', 'ENDED'] satisfies EventStatus[];
const isStatus = (value: unknown): value is EventStatus => STATUSES.includes(value);

/** Whether the event is still to come, runs or is over, as its hosts have it. */
function useEventStatus(eventId: string, initial: string | undefined) {
  const [status, setStatus] = useState<EventStatus>(isStatus(initial) ? initial : 'PENDING');
  useFirebaseListener(() => {
    if (!eventId) return undefined;
    return onValue(`event-groups/${eventId}/status`, (value) => {
      if (isStatus(value)) setStatus(value);
    });
  }, [eventId]);
  return status;
}

/** The data side of an event's chat. Everybody who takes part reads its texts, so they aren't sealed. */
export function useEventChatMessages({ isFired = false } = {}): Omit<
  EventChatState,
  'eventQuery' | 'isFired'
> {
  const params = useRouteParams<'event-chat'>();
  const { eventId: given, initialStatus } = params;
  const eventId = isKey(given) ? given : '';
  const senderName = useAppSelector((state) => state.auth.user?.user?.name);
  const status = useEventStatus(eventId, initialStatus);
  const history = useGetEventMessages(eventId);

  const { conversation } = useConversationData({
    place: { name: 'event-chat', params },
    chatId: eventId,
    node: eventId && `${envConfig.eventMessagesNode}/${eventId}`,
    isClosed: isFired,
    history,
    loadPage: (place) => getEventMessages(eventId, place),
    mark: { senderName },
    post: (message, signal) => sendItemToEventChat(eventId, message, { signal }),
    framePhoto,
  });

  return {
    ...conversation,
    isEventChat: true,
    eventId,
    chatIsError: history.isError,
    status,
    permission: { mic: conversation.micPermission },
    setPermission: ({ mic }) => conversation.setMicPermission(mic),
  };
}
