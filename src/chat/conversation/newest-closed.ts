import { FIRST_ROWS } from '@/chat-messages/list';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

/** The newest text that can't be read. Only the first rows are looked at: the others are opened as they are drawn. */
export const newestClosed = (messages: ChatDisplayMessage[]) =>
  messages
    .slice(0, FIRST_ROWS)
    .find(({ type, key, deleted, message }) => type === 'text' && key && !deleted && message === undefined);
