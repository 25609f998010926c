import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { FIRST_ROWS } from '@/chat-messages/list';
import { useAppActive } from '@/foundation/app-active';
import { chatIdOf } from '@/shared/encryption/chat-id';
import { decrypt, encrypt } from '@/shared/encryption/envelope';
import { useUserId } from '@/foundation/here';
import { type CurrentAppointment, useAppDispatch, useAppSelector } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { mergeValue, onValue, readOnce, setValue } from '@/platform/realtime';
import { asRecord, asText } from '@/server/app-types';
import {
  type ChatHistory,
  type ChatMessageRecord,
  getAppointmentMessages,
  isWritten,
  readMessage,
  sendItemToChat,
  type StoredMessage,
  useGetAppointmentMessages,
  chatScreenOpened,
} from '@/server/chat';
import { type ConsultantProfile } from '@/server/consultants';
import { appointmentsWithFilesKey } from '@/server/medical';
import { queryClient } from '@/server/query';
import { useFirebaseListener, writeAsPatient } from '@/server/realtime';
import { type Card } from '@/shared/conversation/join-messages';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { type NoteChange, useConversationData } from '@/shared/conversation/use-conversation-data';
import { useCurrentAppointment } from '@/shared/sessions/current-appointment';
import { type ChatSheets, type ChatState } from '../chat-context';
import { keyForSending, useChatKeys } from './chat-key';

type ChatToOpen = {
  appointmentId: string;
  /** Null until it is known. */
  appointment: CurrentAppointment | null;
  /** Missing until a consultant has taken an instant session. */
  consultantId: string | undefined;
  consultant: Partial<ConsultantProfile>;
  /** No other screen lies over the chat. */
  isFocused: boolean;
  /** Shows its notice and answers true without a connection. */
  isOffline: () => boolean;
  /** The patient's own messages are gone. */
  onDeleted: () => void;
};

type ChatData = Omit<
  ChatState,
  keyof ChatSheets | 'appointment' | 'velmorAppointment' | 'verifyIdNumber' | 'consultant' | 'isPaused'
>;

/** The value of a node as long as it says something. */
function useNode(node: string) {
  const [value, hear] = useState<unknown>(null);
  useFirebaseListener(() => (node ? onValue(node, hear) : undefined), [node]);
  return asRecord(value);
}

/**
 * Where the messages ended when the chat was opened. A copy from an earlier visit may lack the newest; what it says
 * holds until they are there.
 */
function useOpening({ data, isFetchedAfterMount, dataUpdatedAt }: ChatHistory) {
  const [opening, setOpening] = useState<Opening & { isCurrent: boolean }>();
  if (data && (!opening || (isFetchedAfterMount && !opening.isCurrent))) {
    setOpening({ newestKey: data[0]?.key ?? '', at: dataUpdatedAt, isCurrent: isFetchedAfterMount });
  }
  return opening;
}

/** Opens the envelopes of a chat with whichever key they were sealed with. */
function useOpener(keys: string[]) {
  return useCallback(
    (envelope: unknown) => {
      for (const key of keys) {
        const text = decrypt(key, asText(envelope));
        if (text !== undefined) return text;
      }
      return undefined;
    },
    [keys],
  );
}

/** An appointment that hasn't begun opens for the patient once the consultant has written in it. */
function useConsultantWrote(
  appointment: CurrentAppointment | null,
  stored: StoredMessage[],
  consultantId: string,
) {
  const dispatch = useAppDispatch();
  const appointmentId = appointment?._id;
  const hasWritten = stored.some(
    (message) => message.from === consultantId && message.appointment === appointmentId && isWritten(message),
  );
  // While another appointment is in front, this one can't be changed. It is told once the patient comes back.
  const isCurrent = useCurrentAppointment()?._id === appointmentId;
  const isNews = isCurrent && hasWritten && !appointment?.consultantSentMessage;
  useEffect(() => {
    if (appointmentId && isNews) {
      dispatch(updateCurrentAppointment(appointmentId, { consultantSentMessage: true }));
    }
  }, [appointmentId, isNews, dispatch]);
}

/** The patient's documents also stand in a list of their own. */
function useFreshDocuments(stored: StoredMessage[]) {
  const count = stored.filter(({ type, deleted }) => type === 'file' && !deleted).length;
  useEffect(() => {
    void queryClient.invalidateQueries({ queryKey: appointmentsWithFilesKey() });
  }, [count]);
}

/** Two people who have hardly written anything have no earlier keys to wait for. */
function useNewChat(chatId: string, patientId: string, isReady: boolean) {
  useEffect(() => {
    if (!isReady) return;
    writeAsPatient(patientId, () => setValue(`encryption/${chatId}`, { pending: false })).catch(() => {});
  }, [chatId, patientId, isReady]);
}

/** The data side of an appointment's chat. All appointments of the patient with the consultant share its messages. */
export function useChatMessages(chat: ChatToOpen): ChatData {
  const { appointmentId, appointment, consultantId = '', consultant, isFocused, isOffline } = chat;
  const patientId = useUserId() ?? '';
  const chatId = isKey(consultantId) && isKey(patientId) ? chatIdOf(consultantId, patientId) : '';
  const node = chatId && `messages/${chatId}`;

  const history = useGetAppointmentMessages(consultantId);
  const { keys, hasFailed, renew } = useChatKeys(consultantId);
  const hasKey = keys.length > 0;
  const open = useOpener(keys);
  const opening = useOpening(history);

  const isPending = appointment?.status === 'pending';
  const plan = useNode(isPending || !isKey(appointmentId) ? '' : `appointment-plans/${appointmentId}`);
  const hasPlan = appointment !== null && !isPending && !appointment.isVelmorAppointment;
  const mayAskForPlan = hasPlan && !plan.hideTreatmentPlanRequest;
  const { isWhole } = history;
  const cardsFor = useCallback(
    (stored: StoredMessage[]) => cardsOf({ appointmentId, mayAskForPlan, isWhole, opening }, stored),
    [appointmentId, mayAskForPlan, isWhole, opening],
  );

  const { profile_image, profile_image_hash } = { ...appointment?.consultant, ...consultant };
  const sender = useMemo(() => ({ profile_image, profile_image_hash }), [profile_image, profile_image_hash]);

  const { conversation, stored, noteChange } = useConversationData({
    place: { name: 'chat-screen', params: { appointmentId, consultantId } },
    chatId,
    node,
    history,
    loadPage: (place) => getAppointmentMessages(consultantId, patientId, place),
    mark: { appointment: appointmentId },
    async post(message, signal) {
      // It may have been written in an earlier session with the same consultant.
      const session = message.appointment ?? appointmentId;
      await sendItemToChat(session, await sealed(message, consultantId), { signal });
    },
    open,
    closedLabel: hasKey ? strings.textNotOpened : strings.textNotOpenedYet,
    sender,
    cardsFor,
    isOffline,
  });

  const isInFront = useAppActive() && isFocused;
  useSeenMarks({ node, appointmentId, patientId, isInFront, stored, noteChange });
  useConsultantWrote(appointment, stored, consultantId);
  useFreshDocuments(stored);

  const [closedAbove, setClosedAbove] = useState('');
  const closed = newestClosed(conversation.messages)?.key ?? closedAbove;
  const renewKeys = useEffectEvent(() => renew().catch(() => {}));
  useEffect(() => {
    // Also without a text that doesn't open: the consultant couldn't read what is written with the old key.
    if (hasKey && isInFront) void renewKeys();
  }, [hasKey, isInFront, closed]);

  const isNew = opening?.isCurrent && isWhole && history.data!.length <= 1;
  useNewChat(chatId, patientId, hasKey && Boolean(isNew));
  const { pending } = useNode(chatId && `encryption/${chatId}`);
  return {
    ...conversation,
    isEventChat: false,
    isError: history.isError,
    hasKey,
    tellOfClosed: (key) => setClosedAbove((newest) => (key > newest ? key : newest)),
    showPending: pending === true && !hasKey && !hasFailed,
    isKeyMissing: !hasKey && hasFailed,
    async deleteChat() {
      noteChange(await deleteOwnMessages(node, patientId), { deleted: true });
      for (const { notSent, rowKey } of conversation.messages) {
        if (notSent) conversation.forgetMessage(rowKey);
      }
      chat.onDeleted();
    },
  };
}

/** Every text is sealed for the consultant before it leaves the device. */
async function sealed(message: ChatMessageRecord, consultantId: string) {
  if (message.type !== 'text') return message;
  const envelope = encrypt(await keyForSending(consultantId, message.from), asText(message.message));
  if (!envelope) throw new Error('The text could not be sealed.');
  return { ...message, message: envelope };
}

/** Gives the messages that are deleted now. The chat is the consultant's as well, so what they wrote stays. */
async function deleteOwnMessages(node: string, patientId: string) {
  let own: StoredMessage[] = [];
  await writeAsPatient(patientId, async () => {
    const found = asRecord(await readOnce({ path: node, orderByChild: 'from', equalTo: patientId }));
    own = Object.entries(found)
      .map(([key, value]) => readMessage(value, key))
      .filter((message) => isWritten(message));
    const left = own.filter(({ deleted }) => !deleted);
    if (left.length)
      await mergeValue(node, Object.fromEntries(left.map(({ key }) => [`${key}/deleted`, true])));
  });
  return own;
}

/** The newest message and the time when the chat was opened. */
type Opening = { newestKey: string; at: number };

const card = (type: string, after: string, timestamp: number, appointment?: string): Card => ({
  rowKey: `card-${type}`,
  after,
  message: { type, from: '', timestamp, appointment },
});

type Session = {
  appointmentId: string;
  mayAskForPlan: boolean;
  isWhole: boolean;
  opening: Opening | undefined;
};

/** What the app itself adds to the messages: the request for a treatment plan, and the case study at the beginning. */
function cardsOf({ appointmentId, mayAskForPlan, isWhole, opening }: Session, stored: StoredMessage[]) {
  const hasAsked = stored.some(
    ({ type, appointment }) => type === 'TREATMENT-PLAN' && appointment === appointmentId,
  );
  const cards: Card[] = [];
  if (opening && mayAskForPlan && !hasAsked) {
    cards.push(card('TREATMENT-PLAN', opening.newestKey, opening.at, appointmentId));
  }
  if (isWhole) cards.push(card('case-study', '', 0));
  return cards;
}

type Visit = {
  node: string;
  appointmentId: string;
  patientId: string | undefined;
  /** The patient has the chat before their eyes. */
  isInFront: boolean;
  stored: StoredMessage[];
  noteChange: NoteChange;
};

/** Tells the other side what the patient has seen. Only the mark is written: the message may have changed meanwhile. */
function useSeenMarks({ node, appointmentId, patientId, isInFront, stored, noteChange }: Visit) {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const isSeeing = isInFront && isConnected;
  const messages = stored.filter(({ from, seen, key }) => from !== patientId && !seen && isKey(key));
  const unseen = messages.map(({ key }) => key).join('/');
  const whatIsSeen = useEffectEvent(() => ({
    // All sessions with a consultant share the chat, and each of them counts its own unread messages.
    sessions: [...new Set([appointmentId, ...messages.flatMap(({ appointment }) => appointment ?? [])])],
    noteSeen: () => noteChange(messages, { seen: true }),
  }));

  // The server counts what is unread by itself.
  useEffect(() => {
    if (isSeeing && appointmentId) chatScreenOpened(appointmentId).catch(() => {});
  }, [isSeeing, appointmentId]);

  useEffect(() => {
    if (!isSeeing || !patientId || !node || !unseen) return;
    const marks = Object.fromEntries(unseen.split('/').map((key) => [`${key}/seen`, true]));
    const { sessions, noteSeen } = whatIsSeen();
    // What isn't marked now is marked at the next visit.
    writeAsPatient(patientId, () => mergeValue(node, marks))
      .then(() => {
        noteSeen();
        return Promise.all(sessions.map((session) => chatScreenOpened(session)));
      })
      .catch(() => {});
  }, [isSeeing, patientId, node, unseen, appointmentId]);
}

/** A text that can't be read. To know it, it has to be opened. */
export const isClosed = ({ type, key, deleted, message }: ChatDisplayMessage) =>
  Boolean(type === 'text' && key && !deleted && message === undefined);

/** Only the first rows are looked at. The others are opened as they are drawn, and tell of themselves. */
export const newestClosed = (messages: ChatDisplayMessage[]) => messages.slice(0, FIRST_ROWS).find(isClosed);
