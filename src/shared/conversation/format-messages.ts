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

/** The patient who reads the messages, and what is needed for it. */
export type Reader = {
  userId: string | undefined;
  isArabic: boolean;
  /** "YYYY-MM-DD". Messages of this day show no date. */
  today: string;
  /** Opens a sealed text. Missing if the texts aren't sealed. */
  open?: (envelope: unknown) => string | undefined;
  /** Shown for a text that can't be opened. */
  closedLabel?: string;
  /** The person on the other side. Missing if several people write. */
  sender?: { profile_image?: string; profile_image_hash?: string };
  /** What the messages of this chat show in another way than others. */
  ownLook?: (message: ChatMessageRecord, isArabic: boolean) => Partial<ChatDisplayMessage>;
};

type Written = ChatRow['message'];

const addressOf = (uri: string) => (/^https?:/.test(uri) ? uri : `${SERVER_PATH}assets/${uri}`);

const whole = ({ uri, localPath }: Written) => (uri ? addressOf(uri) : (localPath ?? null));

const kindOf = ({ uri, localPath, name }: Written) => endingOf(uri ?? localPath) || endingOf(name);

const joined = (...parts: string[]) => parts.filter(Boolean).join(' - ');

/** The address of an outside viewer, for documents that the phone can't show. */
function viewerFor(message: Written, kind: string) {
  const { documentViewer } = envConfig;
  if (!documentViewer || !message.uri || kind === 'pdf') return null;
  return `${documentViewer}?embedded=true&url=${addressOf(message.uri)}`;
}

/** The fields that only a message of this kind has. */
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

/** Gives a field its value only when it is first read. */
function readLater(shown: object, field: string, make: () => unknown) {
  const get = () => {
    const value = make();
    Object.defineProperty(shown, field, { value });
    return value;
  };
  Object.defineProperty(shown, field, { get, enumerable: true, configurable: true });
}

/**
 * Makes what a bubble shows of a message. A chat loads a hundred of them, and opening a sealed text takes
 * long. So that is only done when a message is drawn.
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
  // A message that is being sent has the patient's own text, which isn't sealed.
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

/** Gives nothing if the file is no document. */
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
 * Makes rows readable. A row that hasn't changed stays the same object, so that a long chat only draws its
 * new message.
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

/** The hour of a message. Messages of earlier days have the day in front. */
export function getTimeLabel(timestamp: number, isArabic: boolean, today: string): string {
  if (!timestamp) return '';
  const time = dayjs(timestamp);
  const day = dayKey(time.toDate()) === today ? strings.today : formatDate(time, 'DD MMM');
  return `${day} ${time.format('h:mm')} ${meridiem(time, isArabic)}`;
}

/** The ending of a file's name or address in small letters, or "". "Dr. Sara" has no ending. */
const endingOf = (address: string | null | undefined) =>
  /\.([a-z\d]+)$/i.exec((address ?? '').replace(/[?#].*$/, ''))?.[1]?.toLowerCase() ?? '';
