import { asFlag, asList, asMoment, asNumber, asRecord, asText, type Fields } from '@/server/app-types';
import { type MessagePage, type MessagePlace } from '@/server/query';
import { type CallLogMessageType, type EventChatMessageRecord, type StoredMessage } from './records';

const textIf = (value: unknown) => asText(value) || undefined;
const numberIf = (value: unknown) => (value == null ? undefined : asNumber(value));

/** The database turns a list with gaps into a record. */
const levelsOf = (value: unknown) =>
  asList(Array.isArray(value) ? value : Object.values(asRecord(value)), (level) => asNumber(level));

const withoutMissing = <Record extends Fields>(record: Record) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Record;

/** Reads a message out of any reply or node. Reading a record twice changes nothing. */
export function readMessage(value: unknown, key: string): StoredMessage<EventChatMessageRecord> {
  const message = asRecord(value);
  return withoutMissing({
    ...message,
    key,
    type: asText(message.type),
    from: asText(message.from),
    timestamp: asMoment(message.timestamp) || asNumber(key),
    appointment: textIf(message.appointment),
    senderName: textIf(message.senderName),
    seen: asFlag(message.seen),
    arrive: asFlag(message.arrive),
    deleted: asFlag(message.deleted),
    uri: textIf(message.uri),
    name: textIf(message.name),
    size: numberIf(message.size),
    pagesCount: numberIf(message.pagesCount),
    duration: numberIf(message.duration),
    meteringValues: message.meteringValues ? levelsOf(message.meteringValues) : undefined,
    callType: textIf(message.callType) as CallLogMessageType | undefined,
  });
}

/** Reads a page of a chat's history, oldest first. The message that was known already is left out. */
export function readHistory(reply: unknown, place: MessagePlace): MessagePage<StoredMessage> {
  const entries = Object.entries(asRecord(reply)).filter(([key]) => key);
  return {
    messages: entries
      .filter(([key]) => key !== place.key)
      .map(([key, message]) => readMessage(message, key))
      .toReversed(),
    messagesCount: entries.length,
    limit: place.limit,
  };
}
