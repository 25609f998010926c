import { type ReactNode, useMemo } from 'react';
import { defineContext } from '@/foundation/define-context';
import { type LocalFile } from '@/platform/files';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ChatDisplayMessage, type ChatFile, type ChatImage, type ChosenMessage } from './message';

type Setter<Value> = (value: Value) => void;
type Sheet = ReturnType<typeof useSheet>;

export type ChatPermission = 'mic' | 'camera' | 'files' | 'images';

/** What the chat of an appointment and that of an event have in common. Bubbles, inputs and sheets serve both. */
export type Conversation = {
  /** Of an appointment's chat the `ChatId`, of an event's the event's id; empty until it is known. */
  chatId: string;
  /** Newest first, with those that are being sent. */
  messages: ChatDisplayMessage[];
  /** The newest ones are still loading. */
  chatLoading: boolean;
  /** Without a connection, and nothing is kept from before. */
  isOffline: boolean;
  getPaginatedMessages: () => void;
  paginatedLoading: boolean;
  /** Nothing older is left. */
  isLastMessages: boolean;

  /** Ignores blanks. All of these show the message at once; what fails stays with its mark. */
  sendTextMessage: (text: string) => Promise<void>;
  sendImageMessage: () => Promise<void>;
  sendFileMessage: () => Promise<void>;
  sendVoiceMessage: (recording: LocalFile, seconds: number, levels: number[]) => Promise<void>;
  /** Rejects when the server refuses. */
  updateMessage: (key: string, changes: { deleted: true }) => Promise<void>;
  /** Gives up a message that was never stored. */
  forgetMessage: (rowKey: string) => void;

  tempMessage: ChosenMessage | null;

  images: ChatImage[];
  imagesLoading: boolean;
  /** With the key of a message the gallery opens at its picture. */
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
  /** Opening it loads what it shows. */
  setShowMediaModal: Setter<boolean>;
  /** Opens the gallery at the picture of this message, or closes it. Stays the same function. */
  toggleImagesModal: Setter<string>;
  /** False while there is nothing to tell. */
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

/** What a row knows of its chat. It hardly ever changes, so that no row is drawn again for it. */
type RowActions = {
  /** The chat of an event, in which several people write. */
  isEventChat: boolean;
  /** The chat with the staff about a ticket. What was sent there can't be deleted. */
  isTicketChat?: boolean;
  /** Opens what can be done with a message; null closes it. */
  setTempMessage: Setter<ChosenMessage | null>;
  /** Takes a message that has not been sent. Missing where the patient can't send anything any more. */
  sendAgain?: Setter<ChatDisplayMessage>;
};

const [ConversationContext, useConversation] = defineContext<Conversation>('ConversationProvider');
const [RowActionsContext, useRowActions] = defineContext<RowActions>('ConversationProvider');

export { useConversation, useRowActions };

/** Stands around a chat, for all parts that serve both kinds. */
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
