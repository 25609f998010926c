import { type ReactNode, useMemo } from 'react';
import { defineContext } from '@/foundation/define-context';
import { type LocalFile } from '@/platform/files';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ChatDisplayMessage, type ChatFile, type ChatImage, type ChosenMessage } from './message';

type Setter<Value> = (value: Value) => void;
type Sheet = ReturnType<typeof useSheet>;

export type ChatPermission = 'mic' | 'camera' | 'files' | 'images';

/** What the chats of appointments and events have in common. Bubbles, inputs and sheets work in both. */
export type Conversation = {
  /** For an appointment's chat the `ChatId`, for an event's the event's id. Empty until it is known. */
  chatId: string;
  /** Newest first, including those that are being sent. */
  messages: ChatDisplayMessage[];
  /** The newest ones are still loading. */
  chatLoading: boolean;
  /** All that was written before the patient came is known. What comes now is news. */
  isUpToDate: boolean;
  /** There is no connection, and no earlier messages are stored. */
  isOffline: boolean;
  getPaginatedMessages: () => void;
  paginatedLoading: boolean;
  /** There are no older messages. */
  isLastMessages: boolean;

  /** Ignores blanks. Like the next ones, it shows the message at once. One that fails stays, with a mark. */
  sendTextMessage: (text: string) => Promise<void>;
  sendImageMessage: () => Promise<void>;
  sendFileMessage: () => Promise<void>;
  sendVoiceMessage: (recording: LocalFile, seconds: number, levels: number[]) => Promise<void>;
  /** Rejects when the server refuses. */
  updateMessage: (key: string, changes: { deleted: true }) => Promise<void>;
  /** Removes a message that was never stored. */
  forgetMessage: (rowKey: string) => void;

  tempMessage: ChosenMessage | null;

  images: ChatImage[];
  imagesLoading: boolean;
  /** Loads the pictures. With the key of a message the gallery opens at its picture. */
  getImages: (key?: string) => Promise<void>;
  initialScrollIndex: number;
  setInitialScrollIndex: Setter<number>;
  files: ChatFile[];
  filesLoading: boolean;
  getFiles: () => Promise<void>;

  /** The sheet with all pictures and documents, and above it the gallery. */
  media: Sheet;
  gallery: Sheet;
  showImagesModal: boolean;
  setShowImagesModal: Setter<boolean>;
  showMediaModal: boolean;
  /** What it shows is loaded when it opens. */
  setShowMediaModal: Setter<boolean>;
  /** Opens the gallery at the picture of this message, or closes it. It is always the same function. */
  toggleImagesModal: Setter<string>;
  /** False if there is no message to show. */
  showErrorModalMessage: string | false;
  setShowErrorModalMessage: Setter<string | false>;
  showPermissionModal: boolean;
  setShowPermissionModal: Setter<boolean>;
  permissionType: ChatPermission;
  setPermissionType: Setter<ChatPermission>;
  /** The patient lets this chat use the microphone. */
  micPermission: boolean;
  setMicPermission: Setter<boolean>;
} & RowActions;

/** What a row knows about its chat. It rarely changes, so that rows aren't drawn again because of it. */
type RowActions = {
  /** The chat of an event, in which several people write. */
  isEventChat: boolean;
  /** The chat with the staff about a ticket. What was sent there can't be deleted. */
  isTicketChat?: boolean;
  /** Opens what can be done with a message; null closes it. */
  setTempMessage: Setter<ChosenMessage | null>;
  /** Sends a failed message again. Missing if the patient can't send anything any more. */
  sendAgain?: Setter<ChatDisplayMessage>;
};

const [ConversationContext, useConversation] = defineContext<Conversation>('ConversationProvider');
const [RowActionsContext, useRowActions] = defineContext<RowActions>('ConversationProvider');

export { useConversation, useRowActions };

/** Stands around a chat, and provides it to the parts that work in both kinds. */
export function ConversationProvider({ chat, children }: { chat: Conversation; children: ReactNode }) {
  const { isEventChat, isTicketChat, setTempMessage, sendAgain } = chat;
  const rowActions = useMemo(
    () => ({ isEventChat, isTicketChat, setTempMessage, sendAgain }),
    [isEventChat, isTicketChat, setTempMessage, sendAgain],
  );
  return (
    <ConversationContext value={chat}>
      <RowActionsContext value={rowActions}>{children}</RowActionsContext>
    </ConversationContext>
  );
}
