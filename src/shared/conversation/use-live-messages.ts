import { useState } from 'react';
import { onChild } from '@/platform/realtime';
import { readMessage, type StoredMessage } from '@/server/chat';
import { useFirebaseListener } from '@/server/realtime';

/** So many messages may come at once, as after a break of the connection. The history brings what is beyond them. */
const NEWEST = 25;

type Heard = { node: string; messages: ReadonlyMap<string, StoredMessage> };

/** What the database tells of a chat while it is open: its newest messages, and every change of one. */
export function useLiveMessages(node: string): ReadonlyMap<string, StoredMessage> {
  const [heard, setHeard] = useState<Heard>({ node, messages: new Map() });
  // An open session can pass on to another consultant. Whoever may hear nothing new keeps what there is.
  if (node && node !== heard.node) setHeard({ node, messages: new Map() });
  useFirebaseListener(() => {
    if (!node) return;
    const hear = (value: unknown, key: string) =>
      setHeard(({ messages }) => ({ node, messages: new Map(messages).set(key, readMessage(value, key)) }));
    const ends = [
      onChild({ path: node, limitToLast: NEWEST }, { added: hear }),
      onChild(node, { changed: hear }),
    ];
    return () => ends.forEach((end) => end());
  }, [node]);
  return heard.messages;
}
