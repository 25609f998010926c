import { createContext, useContext } from 'react';
import { ChatContext, EventChatContext } from '@/foundation/contexts';
import { type LocalFile } from '@/platform/files';
import { type ChatDisplayMessage, type ChatFile, type ChatImage, type ChosenMessage } from './message';

type Setter<Value> = (value: Value) => void;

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

  showImagesModal: boolean;
  setShowImagesModal: Setter<boolean>;
  /** False while there is nothing to tell. */
  showErrorModalMessage: string | false;
  setShowErrorModalMessage: Setter<string | false>;
  showPermissionModal: boolean;
  setShowPermissionModal: Setter<boolean>;
  permissionType: ChatPermission;
  setPermissionType: Setter<ChatPermission>;
} & Required<RowActions>;

/** What a bubble can do. These never change, so that no row is drawn again for them. */
type RowActions = {
  /** Opens what can be done with a message; null closes it. */
  setTempMessage: Setter<ChosenMessage | null>;
  /** Takes a message that has not been sent. Missing where the patient can't send anything any more. */
  sendAgain?: Setter<ChatDisplayMessage>;
};

/** The chat around a part that serves both. */
export function useConversation(): Conversation {
  const ofEvent = useContext(EventChatContext) as Conversation | undefined;
  const ofAppointment = useContext(ChatContext) as Conversation | undefined;
  return (ofEvent ?? ofAppointment)!;
}

/** Whether the chat around this part is that of an event. */
export const useIsEventChat = () => Boolean(useContext(EventChatContext));

const RowActionsContext = createContext<RowActions | undefined>(undefined);

export const RowActionsProvider = RowActionsContext.Provider;

export const useRowActions = () => useContext(RowActionsContext)!;
