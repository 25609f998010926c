import { type LocalFile } from '@/platform/files';
import { type ChatMessageRecord, isWritten, type StoredMessage } from '@/server/chat';

/** A message that is being sent has its file on this device. */
type WrittenMessage = ChatMessageRecord & { localPath?: string };

/** A message of the patient from the moment of sending until its stored record is there. */
export type Send = {
  rowKey: string;
  chatId: string;
  /** The message as it is posted, but with the text that isn't sealed yet. */
  message: WrittenMessage;
  /** Uploaded before the message. */
  file?: LocalFile;
  /** "sent": the server has it, but its record hasn't come back yet. */
  state: 'sending' | 'sent' | 'failed';
  sentAt?: number;
};

/** A card that the app adds to a chat, after the message with the key `after`; "" is the very beginning. */
export type Card = { rowKey: string; message: ChatMessageRecord; after: string };

type Stored = {
  /** Newest first, as far as it is loaded. Undefined until then. */
  history: StoredMessage[] | undefined;
  /** What the database has reported since. */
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

/** The name of a row that the patient writes. It stays the same once the message is stored. */
export const rowKeyOfSend = (timestamp: number) => `own-${timestamp}`;

/** Once a message was read, received or deleted it stays so, whichever copy came last. */
function merge(stored: StoredMessage | undefined, live: StoredMessage | undefined): StoredMessage {
  if (!stored || !live) return (stored ?? live)!;
  return {
    ...live,
    seen: stored.seen || live.seen,
    arrive: stored.arrive || live.arrive,
    deleted: stored.deleted || live.deleted,
  };
}

/** All stored messages of the loaded part of the chat, newest first. */
export function joinStored({ history, live }: Stored): StoredMessage[] {
  const byKey = new Map(history?.map((message) => [message.key, message]));
  const oldest = history?.at(-1)?.key ?? '';
  for (const [key, message] of live) {
    // A change to an older message isn't new. It shows when that part of the chat is loaded.
    if (byKey.has(key) || key > oldest) byKey.set(key, merge(byKey.get(key), message));
  }
  return [...byKey.values()].toSorted((a, b) => (a.key < b.key ? 1 : -1));
}

/** The same for both records of a message that was sent again because the first answer took too long. */
const markOf = (message: StoredMessage) =>
  isWritten(message) && message.from && message.timestamp
    ? `${message.type} ${message.timestamp} ${message.from}`
    : message.key;

/** Each message once, in the order of its first record. It counts as deleted once all its records are. */
export function withoutDoubles(oldestFirst: StoredMessage[]): StoredMessage[] {
  const byMark = new Map<string, StoredMessage>();
  for (const message of oldestFirst) {
    const mark = markOf(message);
    const first = byMark.get(mark);
    byMark.set(
      mark,
      first
        ? {
            // The second record was sealed again, with the newer key, so its text is taken.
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

/** The keys of all records that the message with this key has. */
export function keysOfMessage(key: string, stored: StoredMessage[]): string[] {
  const message = stored.find((one) => one.key === key);
  const same = message ? stored.filter((one) => markOf(one) === markOf(message)) : [];
  return [...new Set([key, ...same.map((one) => one.key)])];
}

function storedRows(stored: StoredMessage[], userId: string | undefined): ChatRow[] {
  const named = new Set<string>();
  // Oldest first, so that a new message never takes the name of an older one.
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
 * The only place where a chat is put together, newest first: stored messages by their keys, below them those
 * that are being sent, and failed ones where the patient wrote them.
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
