import { type InfiniteData, type QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type QueryBehaviour } from './behaviour';
import { extendResult } from './extend-result';
import { usePages } from './use-paged-query';

/** A part of a chat's history, newest first. Messages may be changed in the cache while the chat is open. */
export type MessagePage<Message> = {
  messages: Message[];
  /** The number of entries in the reply, including the one that it was asked to begin at. */
  messagesCount: number;
  /** How many were asked for. */
  limit: number;
};

/** Where a page begins: after the message with this key. Without a key, at the newest message. */
export type MessagePlace = { limit: number; key?: string };

type MessageQuery<Message, Shown> = QueryBehaviour & {
  queryKey: QueryKey;
  loadPage: (place: MessagePlace) => Promise<MessagePage<Message>>;
  /** Makes the value that the chat shows. */
  shape: (message: Message) => Shown;
};

const FIRST: MessagePlace = { limit: 100 };
const NEXT = 50;

function placeAfter({ messages, messagesCount, limit }: MessagePage<{ key?: string | null }>) {
  // If the last message has no key, the next page would be the newest messages again.
  const key = messages.at(-1)?.key;
  return messagesCount < limit || !key ? undefined : { limit: NEXT, key };
}

/**
 * The history of a chat. The server counts pages from the oldest message that is loaded, since page numbers
 * would shift with every new message.
 */
export function useMessagePages<Message extends { key?: string | null }, Shown>(
  query: MessageQuery<Message, Shown>,
) {
  const { shape, ...options } = query;
  const select = useCallback(
    ({ pages }: InfiniteData<MessagePage<Message>, MessagePlace>) =>
      pages.flatMap(({ messages }) => messages.map((message) => shape(message))),
    [shape],
  );
  const result = usePages({ ...options, firstPlace: FIRST, nextPlace: placeAfter, select });
  return extendResult(result, {
    /** Nothing older is left on the server. */
    get isWhole() {
      return result.data !== undefined && !result.hasNextPage;
    },
  });
}
