import dayjs from 'dayjs';
import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { useAppActive } from '@/foundation/app-active';
import { useUserId } from '@/foundation/here';
import { meridiem } from '@/foundation/store/format-appointment';
import { formatDate, isKey } from '@/foundation/text';
import { asText } from '@/server/app-types';
import { type ChatMessageRecord, type StoredMessage } from '@/server/chat';
import {
  getTicketMessages,
  isTicketMessage,
  postTicketMessage,
  ticketMessagesNode,
  untakenMessages,
  useGetTicketChatMessages,
  useResetTicket,
  watchUntaken,
} from '@/server/support';
import { type Conversation } from '@/shared/conversation/conversation';
import { useConversationData } from '@/shared/conversation/use-conversation-data';
import { framePhoto } from '@/shared/photo-frame';

/** "03/14 15:05 pm" */
const timeOf = (timestamp: number, isArabic: boolean) => {
  const time = dayjs(timestamp);
  return `${formatDate(time, 'MM/DD HH:mm', 'en')} ${meridiem(time, isArabic).toLowerCase()}`;
};

/** Each message has the picture of its writer. */
const ownLook = ({ type, timestamp, senderImage }: ChatMessageRecord, isArabic: boolean) => ({
  timeLabel: timestamp ? timeOf(timestamp, isArabic) : '',
  senderImageUri: asText(senderImage) || undefined,
  // A stored photo has no name. If the one being sent had one, its bubble would shrink when it arrives.
  ...(type === 'image' && { name: undefined }),
});

export type TicketConversation = Conversation & { hasFailed: boolean; reload: () => Promise<void> };

/**
 * What the staff write while the chat is open is read there, and must not count as unread afterwards. The button that
 * opens the chat has taken care of the rest.
 */
function useReadMarks(
  ticketId: string,
  { messages, chatLoading }: Pick<Conversation, 'messages' | 'chatLoading'>,
) {
  const { mutate: reset } = useResetTicket();
  const isActive = useAppActive();
  const newest = messages.find(({ isMine }) => !isMine)?.key ?? '';
  const read = useRef<string>(undefined);
  useEffect(() => {
    if (chatLoading || !isActive) return;
    if (read.current !== undefined && read.current !== newest) reset(ticketId);
    read.current = newest;
  }, [chatLoading, isActive, newest, ticketId, reset]);
}

/** The data of the chat about a ticket. Its texts aren't sealed, since all of the staff read them. */
export function useTicketChatMessages({ ticketId: given }: { ticketId: string }): TicketConversation {
  const ticketId = isKey(given) ? given : '';
  const patientId = useUserId() ?? '';
  const history = useGetTicketChatMessages(ticketId);
  const untaken = useSyncExternalStore(watchUntaken, untakenMessages, untakenMessages);
  const isMessage = useCallback((told: StoredMessage) => isTicketMessage(told, untaken), [untaken]);

  const { conversation } = useConversationData({
    place: { name: 'tickets-screen' },
    chatId: ticketId,
    node: ticketMessagesNode(ticketId),
    history,
    loadPage: () => getTicketMessages(patientId, ticketId),
    mark: {},
    post: (message) => postTicketMessage(ticketId, message),
    ownLook,
    isMessage,
    framePhoto,
  });
  useReadMarks(ticketId, conversation);
  return {
    ...conversation,
    // Several people answer, and nothing here belongs to a session.
    isEventChat: true,
    isTicketChat: true,
    hasFailed: history.isError,
    reload: history.reload,
  };
}
