import { type ChatMessageRecord, type MessageFields } from '@/server/chat';

/** A message as its bubble reads it: the record, opened and with its labels made. */
export type ChatDisplayMessage = Omit<MessageFields, 'uri'> & {
  /** Missing until the message is stored, and on the cards that the app adds by itself. */
  key?: string;
  /** Names the row in its list. It stays the same when a message that is being sent becomes a stored one. */
  rowKey: string;
  isMine: boolean;
  timeLabel: string;
  /** In place of the contents of a deleted message. */
  deletedLabel?: string | null;
  /** In place of a text that doesn't open. */
  closedLabel?: string;
  senderImageUri?: string;
  senderImageBlurhash?: string;
  /** In the chat of an event. */
  senderName?: string;
  /** A whole address, or a file of the device while it is being sent. */
  uri?: string | null;
  durationLabel?: string | null;
  /** Pages, size and kind of a file. */
  fileLabel?: string;
  /** "pdf", "docx" … */
  fileType?: string;
  fileName?: string;
  viewUri?: string | null;

  /** On its way. */
  sending?: boolean;
  /** It has not arrived, and a tap sends it again. */
  notSent?: boolean;
  /** What only its kind has. */
  [field: string]: unknown;
};

/** An entry of the gallery, with its whole address. */
export type ChatImage = ChatMessageRecord & { key: string; uri: string; name: string; isMine: boolean };

/** An entry of the documents. */
export type ChatFile = ChatImage & { fileType: string };

/** What the sheet with a message's options opens for. The gallery asks for the deletion alone. */
export type ChosenMessage = {
  key?: string;
  rowKey?: string;
  type: string;
  isMine: boolean;
  deleted?: boolean;
  message?: unknown;
  onlyToDelete?: boolean;
};
