import { type ChatMessageRecord, type StoredMessage } from '@/server/chat';
import { type MessagePage, type MessagePlace } from '@/server/query';

export type LoadPage = (place: MessagePlace) => Promise<MessagePage<StoredMessage>>;

/** So far the clocks of two people may lie apart. */
const CLOCKS = 3_600_000;

/** Looks on the server whether it has a message already, as far back as it can lie. */
export async function isInHistory(loadPage: LoadPage, { from, timestamp }: ChatMessageRecord) {
  let place: MessagePlace | undefined = { limit: 100 };
  while (place) {
    const { messages, messagesCount, limit }: MessagePage<StoredMessage> = await loadPage(place);
    if (messages.some((message) => message.from === from && message.timestamp === timestamp)) return true;
    const oldest = messages.at(-1);
    const isEnd = messagesCount < limit || !oldest || oldest.timestamp < timestamp - CLOCKS;
    place = isEnd ? undefined : { limit: 100, key: oldest.key };
  }
  return false;
}
