import {
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { AppState } from 'react-native';
import { patientId, useAfter, useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { getMicPermission } from '@/foundation/permissions';
import { isKey } from '@/foundation/text';
import { dropFile, type LocalFile } from '@/platform/files';
import { mergeValue, onChild } from '@/platform/realtime';
import { type ChatHistory, type ChatMessageRecord, type StoredMessage, readMessage } from '@/server/chat';
import { type MessagePage, type MessagePlace } from '@/server/query';
import { writeAsPatient, useFirebaseListener } from '@/server/realtime';
import { useToday } from '../calendar/days';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { attachments } from './attachments';
import { type ChatPermission, type Conversation } from './conversation';
import { formatFile, formatImage, type Reader, makeRowFormatter } from './format-messages';
import { type Card, joinMessages, joinStored, keysOfMessage, rowKeyOfSend, type Send } from './join-messages';
import { type ChatDisplayMessage, type ChosenMessage } from './message';
import {
  type Content,
  currentSends,
  forgetSend,
  send,
  sendAgain,
  setChannel,
  settleSends,
  watchSends,
} from './outbox';
import { type ChatPlace } from './picking';
import { useMedia } from './use-media';

type Setting = {
  place: ChatPlace;
  /** "" until it is known. */
  chatId: string;
  /** The node of its messages in the realtime database; "" until it is known. */
  node: string;
  /** New messages must not be heard any more. */
  isClosed?: boolean;
  history: ChatHistory;
  loadPage: LoadPage;
  /** What every message of the patient says besides its contents. */
  mark: Pick<Content, 'appointment' | 'senderName'>;
  /** Posts a message. It is complete, but its text isn't sealed yet. */
  post: (message: ChatMessageRecord, signal: AbortSignal) => Promise<void>;
  /** As in `Reader`. These values must stay the same: a change makes all messages again. */
  open?: Reader['open'];
  closedLabel?: string;
  sender?: Reader['sender'];
  ownLook?: Reader['ownLook'];
  /** Whether a value from the database is a message. If this function changes, all are looked at again. */
  isMessage?: (told: StoredMessage) => boolean;
  /** The cards that the app adds to the stored messages. */
  cardsFor?: (stored: StoredMessage[]) => Card[];
  isOffline?: () => boolean;
  framePhoto?: Parameters<typeof attachments>[0]['framePhoto'];
};

type ConversationData = Omit<Conversation, 'isEventChat'>;

const NO_CARDS: Card[] = [];
const NO_MESSAGES: ChatDisplayMessage[] = [];

/** Milliseconds. If the record of a sent message hasn't come by then, the history is read again. */
const RECORD_WITHIN = 4000;

/** Reads the newest messages again when the app comes to the front. Missed ones don't come live. */
function useReloadInFront(history: ChatHistory) {
  const reload = useEffectEvent((state: string) => {
    if (state === 'active') void history.reload();
  });
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => reload(state));
    return () => listener.remove();
  }, []);
}

function useOwnSends(
  chatId: string,
  userId: string | undefined,
  history: ChatHistory,
  stored: StoredMessage[],
) {
  const all = useSyncExternalStore(watchSends, currentSends, currentSends);
  const sends = useMemo(
    () => all.filter((one) => one.chatId === chatId && one.message.from === userId),
    [all, chatId, userId],
  );

  const readAt = history.dataUpdatedAt;
  useEffect(() => {
    if (!sends.length) return;
    const own = stored.filter(({ from }) => from === userId);
    settleSends(chatId, new Set(own.map(({ timestamp }) => rowKeyOfSend(timestamp))), readAt);
  }, [sends, stored, chatId, userId, readAt]);

  const awaited = sends.filter(({ state }: Send) => state === 'sent').length;
  useAfter(awaited ? RECORD_WITHIN : undefined, () => void history.reload(), [awaited]);
  return sends;
}

/** Milliseconds. The newest messages also come live, so the chat doesn't wait longer for the history. */
const HISTORY_WITHIN = 2000;

function useIsLate(isLoading: boolean) {
  const [isLate, setIsLate] = useState(false);
  useAfter(isLoading ? HISTORY_WITHIN : undefined, () => setIsLate(true));
  return isLate;
}

/** The state of what the chat tells and asks. */
function useFlags() {
  const [showErrorModalMessage, setShowErrorModalMessage] = useState<string | false>(false);
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<ChatPermission>('mic');
  const [micPermission, setMicPermission] = useState(false);
  // This only reads the permission, and asks the patient nothing.
  useEffect(() => void getMicPermission().then(setMicPermission), []);
  return {
    showErrorModalMessage,
    setShowErrorModalMessage,
    showPermissionModal,
    setShowPermissionModal,
    permissionType,
    setPermissionType,
    micPermission,
    setMicPermission,
  };
}

/** The data of a chat. Besides what its parts need, it has the stored messages, for the chat's own rules. */
export function useConversationData(setting: Setting): {
  conversation: ConversationData;
  stored: StoredMessage[];
  noteChange: NoteChange;
} {
  const { chatId, node, history, open, closedLabel, sender, ownLook, isMessage, cardsFor } = setting;
  const userId = useUserId();
  const isArabic = useRtl();
  const today = useToday();

  const [told, noteChange] = useLiveMessages(setting.isClosed ? '' : node);
  const live = useMemo(
    () => (isMessage ? new Map([...told].filter(([, message]) => isMessage(message))) : told),
    [told, isMessage],
  );
  const stored = useMemo(() => joinStored({ history: history.data, live }), [history.data, live]);
  const sends = useOwnSends(chatId, userId, history, stored);
  useReloadInFront(history);

  const [format] = useState(makeRowFormatter);
  const reader = useMemo(
    () => ({ userId, isArabic, today, open, closedLabel, sender, ownLook }),
    [userId, isArabic, today, open, closedLabel, sender, ownLook],
  );
  const cards = useMemo(() => cardsFor?.(stored) ?? NO_CARDS, [cardsFor, stored]);
  const messages = useMemo(
    () => format(joinMessages({ stored, sends, cards, userId }), reader),
    [format, stored, sends, cards, userId, reader],
  );

  const pictures = useMedia({ type: 'image', node, userId, live, loaded: stored });
  const documents = useMedia({ type: 'file', node, userId, live, loaded: stored });
  const images = useMemo(
    () => pictures.media.map((one) => formatImage(one, userId)),
    [pictures.media, userId],
  );
  const files = useMemo(
    () => documents.media.flatMap((one) => formatFile(one, userId) ?? []),
    [documents.media, userId],
  );
  const [initialScrollIndex, setInitialScrollIndex] = useState(0);
  const [tempMessage, setTempMessage] = useState<ChosenMessage | null>(null);

  const flags = useFlags();
  const media = useSheet();
  const gallery = useSheet();
  const getImages = async (key?: string) => {
    if (key) setInitialScrollIndex(pictures.placeOf(key));
    await pictures.load();
  };
  const toggle = useRef<(key: string) => void>(undefined);
  useEffect(() => {
    toggle.current = (key) => {
      if (gallery.show) return gallery.close();
      void getImages(key);
      gallery.open();
    };
  });
  // If this function changed, all rows would be drawn again.
  const toggleImagesModal = useCallback((key: string) => toggle.current?.(key), []);

  const { loadPage, mark, post } = setting;
  useEffect(() => {
    if (chatId) setChannel(chatId, { post, isStored: (message) => isInHistory(loadPage, message) });
  }, [chatId, post, loadPage]);
  function write(content: Omit<Content, 'from'>, file?: LocalFile) {
    if (!userId || !chatId) return;
    // A phone's picker can outlast the session, and the next patient would find the file.
    if (userId === patientId()) send(chatId, { ...content, ...mark, from: userId }, file);
    else if (file) dropFile(file);
  }

  const isLoading = history.isLoading && !history.isPaused && !history.isError;
  const isLate = useIsLate(isLoading);
  const chatLoading = isLoading && !(isLate && stored.length);

  const { place, isOffline, framePhoto } = setting;
  const conversation: ConversationData = {
    chatId,
    messages: chatLoading ? NO_MESSAGES : messages,
    chatLoading,
    isUpToDate: history.data !== undefined && history.isFetchedAfterMount,
    isOffline: history.isLoading && history.isPaused,
    async getPaginatedMessages() {
      if (history.data === undefined) {
        if (history.isError) await history.reload();
      } else if (history.hasNextPage) await history.fetchNextPage();
    },
    paginatedLoading: history.isFetchingNextPage || (isLoading && !chatLoading),
    isLastMessages: history.isWhole,

    async sendTextMessage(text) {
      if (text.trim()) write({ type: 'text', message: text });
    },
    ...attachments({ sheets: flags, place, isOffline, framePhoto, send: write }),
    async updateMessage(key, changes) {
      if (!userId || !node || !isKey(key)) throw new Error('No message has this key.');
      const known = [...stored, ...pictures.read, ...documents.read];
      const keys = keysOfMessage(key, known);
      const entries = keys.flatMap((one) =>
        Object.entries(changes).map(([name, value]) => [`${one}/${name}`, value]),
      );
      await writeAsPatient(userId, () => mergeValue(node, Object.fromEntries(entries)));
      noteChange(
        known.filter((one) => keys.includes(one.key)),
        changes,
      );
    },
    forgetMessage: forgetSend,
    sendAgain,
    tempMessage,
    setTempMessage,

    images,
    imagesLoading: pictures.isLoading,
    getImages,
    initialScrollIndex,
    setInitialScrollIndex,
    files,
    filesLoading: documents.isLoading,
    getFiles: documents.load,

    ...flags,
    media,
    gallery,
    showImagesModal: gallery.show,
    setShowImagesModal: (show) => (show ? gallery.open() : gallery.close()),
    showMediaModal: media.show,
    setShowMediaModal(show) {
      if (!show) return media.close();
      void documents.load();
      void pictures.load();
      media.open();
    },
    toggleImagesModal,
  };
  return { conversation, stored, noteChange };
}

/** As many as the first page of the history. Without a limit the database would send the whole chat each time. */
const NEWEST = 100;

/** Shows a change that the database has taken. */
export type NoteChange = (messages: StoredMessage[], changes: { seen: true } | { deleted: true }) => void;

type Heard = { node: string; messages: ReadonlyMap<string, StoredMessage> };

/**
 * What the database reports of a chat while it is open: its newest messages, and changes to them. The second value
 * takes in what was changed here, also in older ones.
 */
export function useLiveMessages(node: string) {
  const [heard, setHeard] = useState<Heard>({ node, messages: new Map() });
  // An open session can move to another consultant. If the patient was removed, the messages stay.
  if (node && node !== heard.node) setHeard({ node, messages: new Map() });
  useFirebaseListener(() => {
    if (!node) return undefined;
    const hear = (value: unknown, key: string) =>
      setHeard(({ messages }) => ({ node, messages: new Map(messages).set(key, readMessage(value, key)) }));
    return onChild({ path: node, limitToLast: NEWEST }, { added: hear, changed: hear });
  }, [node]);
  const noteChange: NoteChange = (changed, changes) =>
    setHeard((last) => {
      if (node && last.node !== node) return last;
      const messages = new Map(last.messages);
      for (const one of changed) messages.set(one.key, { ...(messages.get(one.key) ?? one), ...changes });
      return { node: last.node, messages };
    });
  return [heard.messages, noteChange] as const;
}

type LoadPage = (place: MessagePlace) => Promise<MessagePage<StoredMessage>>;

/** Milliseconds by which the clocks of two people may differ. */
const CLOCKS = 3_600_000;

/** Asks the server whether it has a message already, reading back as far as it could be. */
export async function isInHistory(loadPage: LoadPage, { from, timestamp }: ChatMessageRecord) {
  let place: MessagePlace | undefined = { limit: 100 };
  while (place) {
    const { messages, messagesCount, limit }: MessagePage<StoredMessage> = await loadPage(place);
    if (messages.some((message) => message.from === from && message.timestamp === timestamp)) return true;
    const oldest = messages.at(-1);
    const isEnd = messagesCount < limit || !oldest || oldest.timestamp < timestamp - CLOCKS;
    place = isEnd ? undefined : { limit: 100, key: oldest.key };
  }
  return false;
}
