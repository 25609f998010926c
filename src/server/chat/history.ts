import { hashKey, type QueryKey } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import {
  extendResult,
  type MessagePage,
  type MessagePlace,
  privateReply,
  queryClient,
  useMessagePages,
} from '@/server/query';
import { type StoredMessage } from './records';

type History = {
  queryKey: QueryKey;
  loadPage: (place: MessagePlace) => Promise<MessagePage<StoredMessage>>;
  enabled: boolean;
};

const asStored = (message: StoredMessage) => message;

type Loaded = { pages: unknown[]; pageParams: unknown[] };

/** Keeps only the newest messages, with which the next opening begins. */
async function keepFirstPage(queryKey: QueryKey) {
  const isOpen = () => queryClient.getQueryCache().find({ queryKey })?.isActive();
  if (isOpen()) return;
  await queryClient.cancelQueries({ queryKey, exact: true });
  if (isOpen()) return;
  queryClient.setQueryData<Loaded>(
    queryKey,
    (loaded) => loaded && { pages: loaded.pages.slice(0, 1), pageParams: loaded.pageParams.slice(0, 1) },
  );
}

/**
 * The stored messages of a chat as they came, newest first. Nothing else writes into this entry. It is read
 * again whenever the chat opens, however fresh it is.
 */
export function useChatHistory({ queryKey, loadPage, enabled }: History) {
  const keyText = hashKey(queryKey);
  useEffect(
    () => () => void Promise.resolve().then(() => keepFirstPage(JSON.parse(keyText) as QueryKey)),
    [keyText],
  );
  const [openedAt] = useState(Date.now);
  const result = useMessagePages({
    queryKey,
    loadPage,
    enabled,
    shape: asStored,
    asksEarly: true,
    refetchOnMount: ({ state }) => (state.dataUpdatedAt < openedAt ? 'always' : false),
    meta: privateReply,
  });
  return extendResult(result, {
    /** A failed reload doesn't count if the chat has been read since it was opened. Another follows. */
    get isError() {
      return result.isError && !(result.isRefetchError && result.dataUpdatedAt > openedAt);
    },
    /** Reads all loaded messages again. If an older page was being loaded, it is asked for again then. */
    async reload() {
      if (!enabled) return;
      const isFetchingOlder = result.isFetchingNextPage;
      await result.refetch();
      if (isFetchingOlder) await result.fetchNextPage();
    },
  });
}

export type ChatHistory = ReturnType<typeof useChatHistory>;
