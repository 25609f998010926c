import { useMemo, useState } from 'react';
import { readOnce } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { readMessage, type StoredMessage } from '@/server/chat';
import { signInToFirebase } from '@/server/realtime';
import { withoutDoubles } from './join-messages';

type Media = StoredMessage & { uri: string };

/** Newest first. Later lists are more up to date than earlier ones. */
function mediaOf(type: string, ...lists: Iterable<StoredMessage>[]): Media[] {
  const byKey = new Map(lists.flatMap((list) => [...list]).map((message) => [message.key, message]));
  return withoutDoubles([...byKey.values()].toSorted((a, b) => (a.key < b.key ? -1 : 1)))
    .filter((message): message is Media => message.type === type && !message.deleted && Boolean(message.uri))
    .toSorted((a, b) => b.timestamp - a.timestamp);
}

type Source = {
  type: 'image' | 'file';
  node: string;
  userId: string | undefined;
  live: ReadonlyMap<string, StoredMessage>;
  loaded: StoredMessage[];
};

const NONE: StoredMessage[] = [];

/**
 * All pictures or documents of a chat, including those older than its loaded messages. They are read once,
 * when the patient first asks for them. Later changes show by themselves.
 */
export function useMedia({ type, node, userId, live, loaded }: Source) {
  const [known, setKnown] = useState<{ node: string; messages: StoredMessage[] }>();
  const read = known?.node === node ? known.messages : undefined;
  const [isWanted, setIsWanted] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const media = useMemo(
    () => (isWanted ? mediaOf(type, read ?? NONE, live.values(), loaded) : []),
    [isWanted, type, read, live, loaded],
  );

  async function load() {
    setIsWanted(true);
    if (read || isLoading || !node || !userId) return;
    setIsLoading(true);
    try {
      await signInToFirebase(userId);
      const found = asRecord(await readOnce({ path: node, orderByChild: 'type', equalTo: type }));
      const messages = Object.entries(found).map(([key, value]) => readMessage(value, key));
      setKnown({ node, messages });
    } catch {
      // The loaded ones are there. The next opening tries again.
    }
    setIsLoading(false);
  }
  /** The place of this message's picture, or the first place if it isn't in the list. */
  const placeOf = (messageKey: string) =>
    Math.max(
      mediaOf(type, read ?? NONE, live.values(), loaded).findIndex(({ key }) => key === messageKey),
      0,
    );
  return { media, read: read ?? NONE, isLoading, load, placeOf };
}
