import { envConfig } from '@/foundation/env-config';
import { notePatient, signedInPatient, useUserId } from '@/foundation/here';
import { readOnce, setValue } from '@/platform/realtime';
import { makeWatched } from '@/platform/watched';
import { type ChatMessageRecord, readHistory, type StoredMessage, useChatHistory } from '@/server/chat';
import { SERVER_PATH } from '@/server/client';
import { keyOf, type MessagePage } from '@/server/query';
import { signInToFirebase, writeAsPatient } from '@/server/realtime';
import { notifyOfTicketApi } from './requests';

/** Where patient and staff write to each other about a ticket. */
export const ticketMessagesNode = (ticketId: string) =>
  ticketId && `${envConfig.Ticket_FireBase_PATH}/${ticketId}/messages`;

/**
 * The keys of the patient's messages that the server hasn't taken yet. The database reports a message as soon
 * as this device has written it, so these reports prove nothing. A message that is refused stays here.
 */
const untaken = makeWatched<ReadonlySet<string>>(new Set());
export const watchUntaken = untaken.watch;
export const untakenMessages = untaken.get;

const KINDS = ['text', 'image', 'file'];

/** Whether a record is a message that both sides have. */
export const isTicketMessage = ({ type, key }: StoredMessage, without = untaken.get()) =>
  KINDS.includes(type) && !without.has(key);

/** All that was written about a ticket, as one page. */
export async function getTicketMessages(
  patientId: string,
  ticketId: string,
): Promise<MessagePage<StoredMessage>> {
  await signInToFirebase(patientId);
  const written = await readOnce(ticketMessagesNode(ticketId));
  const { messages, messagesCount } = readHistory(written, { limit: 0 });
  return {
    messages: messages.filter((message) => isTicketMessage(message)),
    messagesCount,
    // One more than there are, which means that nothing older follows.
    limit: messagesCount + 1,
  };
}

export const ticketMessagesKey = keyOf('ticket-messages');

export function useGetTicketChatMessages(ticketId: string) {
  const patientId = useUserId() ?? '';
  return useChatHistory({
    queryKey: ticketMessagesKey(ticketId),
    loadPage: () => getTicketMessages(patientId, ticketId),
    enabled: Boolean(ticketId && patientId),
  });
}

const DIGITS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';

function inDigits(number: number, length: number) {
  let digits = '';
  for (let left = number; digits.length < length; left = Math.floor(left / 64)) {
    digits = DIGITS[left % 64] + digits;
  }
  return digits;
}

/**
 * Always the same key for a message, so that it is there only once even if it is sent twice. It begins with
 * the time, as the database's own keys do, so that all are sorted together.
 */
export function ticketMessageKey({ timestamp, type, message, uri }: ChatMessageRecord) {
  let mark = 0;
  for (const letter of `${type} ${String(message ?? uri)}`) {
    mark = (mark * 31 + letter.codePointAt(0)!) % 2 ** 40;
  }
  return inDigits(timestamp, 8) + inDigits(mark, 12);
}

/** A message of the patient as the staff's tools read it. */
type TicketChatMessage = {
  type: string;
  /** The words of a text message. */
  message?: unknown;
  /** The whole address of a photo or document. */
  uri?: string;
  name?: string;
  from: string;
  /** ISO, in UTC. */
  timestamp: string;
  samePreviousSender: false;
  senderName: string;
  senderImage?: string;
};

function recordOf(written: ChatMessageRecord): TicketChatMessage {
  const { type, message, uri, name, from, timestamp } = written;
  const { name: senderName = '', profile_image: senderImage } = signedInPatient() ?? {};
  return {
    type,
    ...(type === 'text' ? { message } : { uri: `${SERVER_PATH}assets/${uri}` }),
    ...(type === 'file' && { name }),
    from,
    timestamp: new Date(timestamp).toISOString(),
    samePreviousSender: false,
    senderName,
    // The database refuses a record with an undefined field.
    ...(senderImage && { senderImage }),
  };
}

/** Writes a message of the patient. The staff are told once it has arrived, even if that takes long. */
export async function postTicketMessage(ticketId: string, message: ChatMessageRecord) {
  const key = ticketMessageKey(message);
  const record = recordOf(message);
  const isSamePatient = notePatient();
  untaken.set(new Set([...untaken.get(), key]));
  await writeAsPatient(message.from, async () => {
    await setValue(`${ticketMessagesNode(ticketId)}/${key}`, record);
    untaken.set(new Set([...untaken.get()].filter((one) => one !== key)));
    if (isSamePatient()) notifyOfTicketApi(ticketId).catch(() => {});
  });
}
