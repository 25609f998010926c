import { FIRST_ROWS } from '@/chat-messages/list';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

/** A text that can't be read. To know it, it has to be opened. */
export const isClosed = ({ type, key, deleted, message }: ChatDisplayMessage) =>
  Boolean(type === 'text' && key && !deleted && message === undefined);

/** Only the first rows are looked at. The others are opened as they are drawn, and tell of themselves. */
export const newestClosed = (messages: ChatDisplayMessage[]) => messages.slice(0, FIRST_ROWS).find(isClosed);
