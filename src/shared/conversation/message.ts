import { type ChatMessageRecord, type MessageFields } from '@/server/chat';

/** A message as its bubble shows it: the record with its text opened and its labels made. */
export type ChatDisplayMessage = Omit<MessageFields, 'uri'> & {
  /** Missing until the message is stored, and on cards that the app adds. */
  key?: string;
  /** Names the row in its list. It stays the same when a message that is being sent becomes a stored one. */
  rowKey: string;
  isMine: boolean;
  timeLabel: string;
  /** Shown instead of a deleted message. */
  deletedLabel?: string | null;
  /** Shown for a text that can't be opened. */
  closedLabel?: string;
  senderImageUri?: string;
  senderImageBlurhash?: string;
  /** Only in the chat of an event. */
  senderName?: string;
  /** The full address, or a file on the device while it is being sent. */
  uri?: string | null;
  durationLabel?: string | null;
  /** Pages, size and kind of a file. */
  fileLabel?: string;
  /** "pdf", "docx" … */
  fileType?: string;
  fileName?: string;
  viewUri?: string | null;

  /** It is being sent. */
  sending?: boolean;
  /** It has not arrived, and a tap sends it again. */
  notSent?: boolean;
  /** Fields that only its kind has. */
  [field: string]: unknown;
};

/** An entry of the gallery, with its whole address. */
export type ChatImage = ChatMessageRecord & { key: string; uri: string; name: string; isMine: boolean };

/** An entry of the documents. */
export type ChatFile = ChatImage & { fileType: string };

/** What the sheet with a message's options is opened with. The gallery only offers the deletion. */
export type ChosenMessage = {
  key?: string;
  rowKey?: string;
  type: string;
  isMine: boolean;
  deleted?: boolean;
  message?: unknown;
  onlyToDelete?: boolean;
};
