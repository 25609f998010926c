import { defineContext } from '@/foundation/define-context';
import { type useEventDetailsHook } from '@/server/events';
import { type Conversation } from '@/shared/conversation/conversation';

export type EventStatus = 'PENDING' | 'STARTED' | 'ENDED';

export type EventChatState = Conversation & {
  chatIsError: boolean;
  status: EventStatus;
  /** What the patient has allowed so far. */
  permission: { mic: boolean };
  setPermission: (permission: { mic: boolean }) => void;
  eventId: string;
  eventQuery: ReturnType<typeof useEventDetailsHook>;
  /** A host has removed the patient. */
  isFired: boolean;
};

export const [EventChatContext, useEventChatContext] = defineContext<EventChatState>('EventChatContext');
