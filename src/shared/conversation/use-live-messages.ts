import { useState } from 'react';
import { onChild } from '@/platform/realtime';
import { readMessage, type StoredMessage } from '@/server/chat';
import { useFirebaseListener } from '@/server/realtime';

/** So many messages may come at once, as after a break of the connection. The history brings what is beyond them. */
const NEWEST = 25;

/** What the database tells of a chat while it is open: its newest messages, and every change of one. */
export function useLiveMessages(node: string): ReadonlyMap<string, StoredMessage> {
  const [live, setLive] = useState<ReadonlyMap<string, StoredMessage>>(new Map());
  useFirebaseListener(() => {
    if (!node) return;
    const hear = (value: unknown, key: string) =>
      setLive((known) => new Map(known).set(key, readMessage(value, key)));
    const ends = [
      onChild({ path: node, limitToLast: NEWEST }, { added: hear }),
      onChild(node, { changed: hear }),
    ];
    return () => ends.forEach((end) => end());
  }, [node]);
  return live;
}
