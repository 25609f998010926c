import { asMoment, asRecord, asText, type LocalText } from '@/server/app-types';

/** What a call leaves in a chat. */
export type CallLogMessageType =
  | 'missed-audio-call'
  | 'missed-video-call'
  | 'audio-call-started'
  | 'video-call-started'
  | 'audio-call-ended'
  | 'video-call-ended';

export type MessageFields = {
  /** "text", "voice", "image", "file", a kind of notice, or a `CallLogMessageType`. */
  type: string;
  /** The text: sealed in an appointment's chat, plain in an event's. Notices may have two languages. */
  message?: unknown;
  /** Who wrote it. */
  from: string;
  /** Milliseconds by the sender's clock. */
  timestamp: number;
  /** The session that it was written in: all sessions with one consultant share a chat. */
  appointment?: string;
  seen?: boolean;
  arrive?: boolean;
  deleted?: boolean;
  /** For files: the key on the server, or a full address. */
  uri?: string;
  name?: string;
  /** Bytes. */
  size?: number;
  pagesCount?: number;
  /** Seconds. */
  duration?: number;
  /** How loud a voice note is, in about 40 steps. */
  meteringValues?: number[];
  callType?: CallLogMessageType;
};

/** One message as the servers keep it, under its key. Fields of only one kind of message pass unchanged. */
export type ChatMessageRecord = MessageFields & { [field: string]: unknown };

const WRITTEN = ['text', 'voice', 'image', 'file'];

/** Whether a person wrote it. The servers make everything else in a chat. */
export const isWritten = ({ type }: ChatMessageRecord) => WRITTEN.includes(type);

/** A message in the chat of an event, where several people write. */
export type EventChatMessageRecord = ChatMessageRecord & { senderName?: string };

export type StoredMessage<Message extends ChatMessageRecord = ChatMessageRecord> = Message & { key: string };

/** What the servers say about a reassurance session: writing to one consultant until a set time. */
export type VelmorAppointmentNode = {
  appointment: string;
  consultant: string;
  consultantName: LocalText;
  /** A file among the pictures of consultants. */
  consultantImage: string;
  consultantImageHash: string;
  /** Open until this is "completed". */
  status: string;
  expiresAt?: number;
  callEndTime?: number;
};

export function readVelmorAppointment(value: unknown): VelmorAppointmentNode {
  const node = asRecord(value);
  const { ar, en } = asRecord(node.consultantNameV2);
  const name = asText(node.consultantName);
  return {
    appointment: asText(node.appointment),
    consultant: asText(node.consultant),
    consultantName: { ar: asText(ar) || name, en: asText(en) || name },
    consultantImage: asText(node.consultantImage),
    consultantImageHash: asText(node.consultantImageHash),
    status: asText(node.status),
    expiresAt: asMoment(node.expiresAt),
    callEndTime: asMoment(node.callEndTime),
  };
}
