import { type LocalFile } from '@/platform/files';
import { type ChatMessageRecord, isWritten, type StoredMessage } from '@/server/chat';

/** Of what is being sent the file lies on this device. */
type WrittenMessage = ChatMessageRecord & { localPath?: string };

/** A message of the patient from the moment of sending until its stored record is there. */
export type Send = {
  rowKey: string;
  chatId: string;
  /** As it is posted, but with the text as it was written. */
  message: WrittenMessage;
  /** Goes ahead of it. */
  file?: LocalFile;
  /** "sent": the server has it, and its record is on the way here. */
  state: 'sending' | 'sent' | 'failed';
  sentAt?: number;
};

/** What the app adds to a chat by itself. It follows the message with the key `after`; "" is the very beginning. */
export type Card = { rowKey: string; message: ChatMessageRecord; after: string };

type Stored = {
  /** Newest first, as far as it is loaded; nothing while it isn't. */
  history: StoredMessage[] | undefined;
  /** What the database has told of since. */
  live: ReadonlyMap<string, StoredMessage>;
};

type Sources = {
  /** From `joinStored`. */
  stored: StoredMessage[];
  sends: readonly Send[];
  cards: readonly Card[];
  userId: string | undefined;
};

/** A message in its place, before it is made readable. */
export type ChatRow = {
  rowKey: string;
  key?: string;
  message: WrittenMessage;
  sending?: boolean;
  notSent?: boolean;
};

/** Names the row of a message that the patient writes, also once it is stored. */
export const rowKeyOfSend = (timestamp: number) => `own-${timestamp}`;

/** Nothing makes a message unread, unreceived or undeleted again, whichever copy came last. */
function merge(stored: StoredMessage | undefined, live: StoredMessage | undefined): StoredMessage {
  if (!stored || !live) return (stored ?? live)!;
  return {
    ...live,
    seen: stored.seen || live.seen,
    arrive: stored.arrive || live.arrive,
    deleted: stored.deleted || live.deleted,
  };
}

/** Every stored message that belongs into the loaded part of the chat, newest first. */
export function joinStored({ history, live }: Stored): StoredMessage[] {
  const byKey = new Map(history?.map((message) => [message.key, message]));
  const oldest = history?.at(-1)?.key ?? '';
  for (const [key, message] of live) {
    // A change far back in the chat is no news. It shows once that part is loaded.
    if (byKey.has(key) || key > oldest) byKey.set(key, merge(byKey.get(key), message));
  }
  return [...byKey.values()].toSorted((a, b) => (a.key < b.key ? 1 : -1));
}

/** What both records of a message have in common that was sent again because the first answer was long in coming. */
const markOf = (message: StoredMessage) =>
  isWritten(message) && message.from && message.timestamp
    ? `${message.type} ${message.timestamp} ${message.from}`
    : message.key;

/** Each message once, in the order of the first records. Such a message is deleted when all of it is. */
export function withoutDoubles(oldestFirst: StoredMessage[]): StoredMessage[] {
  const byMark = new Map<string, StoredMessage>();
  for (const message of oldestFirst) {
    const mark = markOf(message);
    const first = byMark.get(mark);
    byMark.set(
      mark,
      first
        ? {
            // A text was sealed anew for the second one, and its key is the newer.
            ...message,
            key: first.key,
            seen: first.seen || message.seen,
            arrive: first.arrive || message.arrive,
            deleted: first.deleted && message.deleted,
          }
        : message,
    );
  }
  return [...byMark.values()];
}

/** The keys of all records of the message with this key. */
export function keysOfMessage(key: string, stored: StoredMessage[]): string[] {
  const message = stored.find((one) => one.key === key);
  const same = message ? stored.filter((one) => markOf(one) === markOf(message)) : [];
  return [...new Set([key, ...same.map((one) => one.key)])];
}

function storedRows(stored: StoredMessage[], userId: string | undefined): ChatRow[] {
  const named = new Set<string>();
  // From the oldest on, so that a new message never takes the name of an older one.
  const rows = withoutDoubles(stored.toReversed()).map((message): ChatRow => {
    const { key, from, timestamp } = message;
    const own = rowKeyOfSend(timestamp);
    const rowKey = from === userId && !named.has(own) ? own : key;
    named.add(rowKey);
    return { rowKey, key, message };
  });
  return rows.toReversed();
}

const insert = (rows: ChatRow[], row: ChatRow, isOlder: (other: ChatRow) => boolean) => {
  const at = rows.findIndex(isOlder);
  return rows.toSpliced(at < 0 ? rows.length : at, 0, row);
};

/**
 * The one place where a chat comes together: stored messages by their keys, whatever is still being sent below them,
 * and what has failed where the patient wrote it. Newest first.
 */
export function joinMessages({ stored, sends, cards, userId }: Sources): ChatRow[] {
  let rows = storedRows(stored, userId);
  const arrived = new Set(rows.map(({ rowKey }) => rowKey));

  for (const { rowKey, message, after } of cards) {
    rows = insert(rows, { rowKey, message }, ({ key }) => key !== undefined && key <= after);
  }
  for (const { rowKey, message, state } of sends) {
    if (arrived.has(rowKey)) continue;
    if (state === 'failed') {
      const isOlder = (other: ChatRow) => other.message.timestamp <= message.timestamp;
      rows = insert(rows, { rowKey, message, notSent: true }, isOlder);
    } else {
      rows = [{ rowKey, message, ...(state === 'sending' && { sending: true }) }, ...rows];
    }
  }
  return rows;
}
