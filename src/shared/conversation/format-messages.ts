import { replaceEqualDeep } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { envConfig } from '@/foundation/env-config';
import { meridiem } from '@/foundation/store/format-appointment';
import { strings } from '@/foundation/strings';
import { formatDate, getDurationLabel } from '@/foundation/text';
import { type ChatMessageRecord, type StoredMessage } from '@/server/chat';
import { SERVER_PATH } from '@/server/client';
import { pictureAddress } from '@/server/consultants';
import { dayKey } from '../calendar/days';
import { type ChatRow } from './join-messages';
import { type ChatDisplayMessage, type ChatFile, type ChatImage } from './message';

/** Who reads the messages, and with what. */
export type Reader = {
  userId: string | undefined;
  isArabic: boolean;
  /** "YYYY-MM-DD": messages of today say so. */
  today: string;
  /** Opens a sealed text. Missing where texts are written plainly. */
  open?: (envelope: unknown) => string | undefined;
  /** Stands in place of a text that doesn't open. */
  closedLabel?: string;
  /** The one on the other side. Missing where several people write. */
  sender?: { profile_image?: string; profile_image_hash?: string };
  /** What the messages of this chat show otherwise than those of others. */
  ownLook?: (message: ChatMessageRecord, isArabic: boolean) => Partial<ChatDisplayMessage>;
};

type Written = ChatRow['message'];

const addressOf = (uri: string) => (/^https?:/.test(uri) ? uri : `${SERVER_PATH}assets/${uri}`);

const whole = ({ uri, localPath }: Written) => (uri ? addressOf(uri) : (localPath ?? null));

const kindOf = ({ uri, localPath, name }: Written) => endingOf(uri ?? localPath) || endingOf(name);

const joined = (...parts: string[]) => parts.filter(Boolean).join(' - ');

/** An outside viewer for documents that the phone can't show. */
function viewerFor(message: Written, kind: string) {
  const { documentViewer } = envConfig;
  if (!documentViewer || !message.uri || kind === 'pdf') return null;
  return `${documentViewer}?embedded=true&url=${addressOf(message.uri)}`;
}

/** What a message has because of its kind. */
function ofKind({ message }: ChatRow, { isArabic }: Reader): Partial<ChatDisplayMessage> {
  const ifDeleted = (text: string) => (message.deleted ? text : null);
  const kind = () => kindOf(message);
  switch (message.type) {
    case 'text':
      return { deletedLabel: ifDeleted(strings.chatMessageDeleted) };
    case 'voice':
      return {
        uri: whole(message),
        durationLabel: message.duration === undefined ? null : getDurationLabel(message.duration),
        deletedLabel: ifDeleted(strings.chatVoiceMessageDeleted),
      };
    case 'image':
      return {
        uri: whole(message),
        fileLabel: joined(calculateFileSize(message.size, isArabic), kind().toUpperCase()),
        deletedLabel: ifDeleted(strings.chatImageMessageDeleted),
      };
    case 'file':
      return {
        uri: whole(message),
        fileType: kind(),
        fileName: message.name ?? message.uri,
        fileLabel: joined(
          getPagesLabel(message.pagesCount, isArabic),
          calculateFileSize(message.size, isArabic),
          kind().toUpperCase(),
        ),
        viewUri: viewerFor(message, kind()),
        deletedLabel: ifDeleted(strings.chatFileMessageDeleted),
      };
    default:
      return {};
  }
}

/** Gives a field its value when it is first read. */
function readLater(shown: object, field: string, make: () => unknown) {
  const get = () => {
    const value = make();
    Object.defineProperty(shown, field, { value });
    return value;
  };
  Object.defineProperty(shown, field, { get, enumerable: true, configurable: true });
}

/**
 * Makes what a bubble reads of a message. A chat comes with a hundred of them, and opening a sealed text takes long: it
 * is done for those that are drawn.
 */
export function formatChatMessages(row: ChatRow, reader: Reader): ChatDisplayMessage {
  const { message, ...place } = row;
  const { isArabic, open } = reader;
  const isMine = message.from === reader.userId;
  const { profile_image: image, profile_image_hash: hash } = reader.sender ?? {};
  const shown = {
    ...message,
    ...place,
    isMine,
    timeLabel: '',
    ...(!isMine && image && { senderImageUri: pictureAddress(image), senderImageBlurhash: hash }),
    ...ofKind(row, reader),
    ...reader.ownLook?.(message, isArabic),
  };
  if (!shown.timeLabel) {
    readLater(shown, 'timeLabel', () => getTimeLabel(message.timestamp, isArabic, reader.today));
  }
  // What is still being sent stands here as the patient wrote it.
  const isSealed = message.type === 'text' && row.key && !message.deleted;
  if (!open || !isSealed) return shown;
  readLater(shown, 'message', () => open(message.message));
  return Object.assign(shown, { closedLabel: reader.closedLabel });
}

export const formatImage = (
  message: StoredMessage & { uri: string },
  userId: string | undefined,
): ChatImage => ({
  ...message,
  uri: addressOf(message.uri),
  name: message.name || message.uri,
  isMine: message.from === userId,
});

const DOCUMENTS = ['pdf', 'doc', 'docx'];

/** Nothing for a file that is no document. */
export function formatFile(
  message: StoredMessage & { uri: string },
  userId: string | undefined,
): ChatFile | undefined {
  const fileType = endingOf(message.uri);
  if (!DOCUMENTS.includes(fileType)) return undefined;
  const name = message.name || formatDate(message.timestamp || undefined, 'DD-MM-YYYY', 'en');
  return {
    ...formatImage(message, userId),
    fileType,
    name: /\.(pdf|docx|doc)$/.test(name) ? name : `${name}.${fileType}`,
  };
}

type Formatted = { row: ChatRow; shown: ChatDisplayMessage };

/**
 * Makes rows readable. One that hasn't changed since the last time stays the same object: a long chat then draws its
 * new message alone.
 */
export function makeRowFormatter() {
  let known = new Map<string, Formatted>();
  let list: ChatDisplayMessage[] = [];
  let reader: Reader | undefined;

  function format(row: ChatRow, by: Reader): Formatted {
    const before = known.get(row.rowKey);
    if (before && replaceEqualDeep(before.row, row) === before.row) return before;
    return { row, shown: formatChatMessages(row, by) };
  }

  return (rows: ChatRow[], by: Reader): ChatDisplayMessage[] => {
    if (by !== reader) known = new Map();
    reader = by;
    const formatted = rows.map((row) => format(row, by));
    known = new Map(formatted.map((one) => [one.row.rowKey, one]));
    const next = formatted.map(({ shown }) => shown);
    const isSame = next.length === list.length && next.every((shown, at) => shown === list[at]);
    if (!isSame) list = next;
    return list;
  };
}

const KILOBYTE = 1024;
const MEGABYTE = 1024 ** 2;

/** "488KB"; nothing without a size. */
export function calculateFileSize(bytes: number | undefined, isArabic: boolean): string {
  if (!bytes) return '';
  const megabytes = Math.round(bytes / MEGABYTE);
  if (megabytes === 0) {
    const kilobytes = Math.round(bytes / KILOBYTE);
    return isArabic ? `${kilobytes} كيلوبايت` : `${kilobytes}KB`;
  }
  return isArabic ? `${megabytes} ميغابايت` : `${megabytes}MB`;
}

function getPagesLabel(count: number | undefined, isArabic: boolean): string {
  if (!count) return '';
  if (count === 1) return isArabic ? 'صفحة واحدة' : '1 page';
  if (count === 2) return isArabic ? 'صفحتان' : '2 pages';
  return `${count} ${isArabic ? 'صفحات' : 'pages'}`;
}

/** The hour of a message of today, with the day in front of older ones. */
export function getTimeLabel(timestamp: number, isArabic: boolean, today: string): string {
  if (!timestamp) return '';
  const time = dayjs(timestamp);
  const day = dayKey(time.toDate()) === today ? strings.today : formatDate(time, 'DD MMM');
  return `${day} ${time.format('h:mm')} ${meridiem(time, isArabic)}`;
}

/** The ending of a file's name or address in small letters, "" without one. What follows the dot of "Dr. Sara" is none. */
const endingOf = (address: string | null | undefined) =>
  /\.([a-z\d]+)$/i.exec((address ?? '').replace(/[?#].*$/, ''))?.[1]?.toLowerCase() ?? '';
