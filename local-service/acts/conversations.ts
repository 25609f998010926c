import { randomBytes } from 'node:crypto';
import { fail } from '../answers';
import appointmentsData, { statusOf, type Appointment } from '../data/appointments';
import chatData from '../data/chat';
import { CALL_LOGS, contentOf, KINDS, type Content } from '../data/chat-messages';
import { samplesOf } from '../data/chat-samples';
import consultantsData from '../data/consultants';
import serverData from '../data/server';
import { compareKeys } from '../realtime/values';
import { keyAt, newKey } from '../realtime/database';
import { find, newId } from '../records';
import type { Service } from '../routing';
import { chatKey, seal, unseal } from '../sealing';
import { sessions } from './sessions';

/** How long consultants take for each step after a message, in milliseconds. */
const RECEIVES = 500;
const READS = 1400;
const ANSWERS = 4200;
/** Milliseconds. A message that the patient reads within this time never counts as unread. */
const READING_ALONG = 1000;

/** Answers by what the patient has sent. Anything else needs none. */
const ANSWERS_TO: Record<string, string[]> = {
  text: [
    'شكرًا لأنك كتبت لي. على مهلك، أنا هنا.',
    'أفهمك. متى لاحظت هذا أول مرة؟',
    'خطوة جميلة. كيف شعرت بعدها؟',
    'سجّلت ما كتبته، ونعود إليه في الجلسة.',
  ],
  voice: ['استمعت إلى تسجيلك. صوتك اليوم أهدأ من المرة الماضية.'],
  image: ['وصلتني الصورة، شكرًا.'],
  file: ['وصلني الملف. أقرؤه قبل جلستنا.'],
};
const UNREADABLE = 'وصلتني رسالتك لكنها لم تُفتح عندي. أرجو إرسالها مرة أخرى.';

type Chat = { consultant: string; patient: string };
export type StoredMessage = Content & { from: string; timestamp: number; seen?: boolean; deleted?: boolean };
export type Messages = Record<string, StoredMessage>;

export type ToWhom = {
  userId: string;
  /** The session. If missing, the running one, or else the last one. */
  appointmentId?: string;
};
export type ToWrite = {
  /** The text of the message, or the name of a file. */
  message?: string;
  /** "text" when left out. */
  kind?: string;
};

const nodeOf = ({ consultant, patient }: Chat) => `messages/${consultant}${patient}`;

/** One page of a history, oldest first. It ends with the message that has the given key. */
export function historyPage(messages: Messages, query: URLSearchParams): Messages {
  const key = query.get('key');
  const entries = Object.entries(messages)
    .filter(([one]) => !key || compareKeys(one, key) <= 0)
    .toSorted(([a], [b]) => compareKeys(a, b));
  return Object.fromEntries(entries.slice(-(Number(query.get('limit')) || 100)));
}

/** The chats of sessions: their messages, and what consultants do there. */
export function conversations(service: Service) {
  const { data, realtime, push, later, live } = service;
  const { appointments } = data(appointmentsData);
  const { consultants } = data(consultantsData);
  const { patients, publicKeys } = data(serverData);
  const { keys, opened, waiting, unanswered } = data(chatData);
  const desk = sessions(service);

  const keyOf = ({ consultant, patient }: Chat) => {
    const publicKey = publicKeys.get(patient);
    if (!publicKey) return undefined;
    const pair = `${consultant} ${publicKey}`;
    if (!keys.has(pair)) keys.set(pair, chatKey(consultant, publicKey));
    return keys.get(pair);
  };

  /** A message as it is stored. If the patient has no key yet, its text waits until it can be sealed. */
  function stored(
    chat: Chat,
    key: string,
    { text, ...message }: Content & { from: string; timestamp: number },
  ) {
    if (text === undefined) return message;
    const own = keyOf(chat);
    if (!own) waiting.push({ ...chat, path: `${nodeOf(chat)}/${key}/message`, text });
    return {
      ...message,
      message: seal(own ?? randomBytes(32), text),
    };
  }

  /** Puts the sample messages of a chat into the database, unless there are messages already. */
  function open(chat: Chat) {
    const node = nodeOf(chat);
    if (opened.has(node)) return;
    opened.add(node);
    if (realtime.get(node)) return;
    const samples = samplesOf(data, chat).map((message, at) => {
      const key = keyAt(message.timestamp, String(at).padStart(12, '0'));
      return [key, stored(chat, key, message)];
    });
    realtime.update(node, Object.fromEntries(samples));
  }

  const messagesOf = (chat: Chat) => {
    open(chat);
    return (realtime.get(nodeOf(chat)) ?? {}) as Messages;
  };

  const chatOf = ({ consultant, patient }: Appointment): Chat =>
    consultant ? { consultant, patient } : fail(409, { error: 'Nobody has taken this session yet' });

  /** The message has the time of its sender's clock, but its place is by this service's clock. */
  function add(appointment: Appointment, from: string, content: Content & { timestamp?: number }) {
    const chat = chatOf(appointment);
    open(chat);
    const key = newKey();
    const message = { timestamp: Date.now(), ...content, from, appointment: appointment._id };
    realtime.set(`${nodeOf(chat)}/${key}`, stored(chat, key, message));
    return key;
  }

  function countUnread({ _id, patient }: Appointment, path: string) {
    const message = realtime.get(path) as StoredMessage | null;
    if (!message || message.seen || message.deleted) return;
    realtime.set(`PatientChatCount/${patient}/${_id}`, { '.sv': { increment: 1 } });
    desk.tellUnread(patient);
  }

  /** Writes as the consultant, and tells the patient's devices. */
  function say(appointment: Appointment, content: Content) {
    const chat = chatOf(appointment);
    const { consultant, patient } = chat;
    const typing = `conversations-typing/${consultant}${patient}/consultantTyping`;
    if (realtime.get(typing)) realtime.set(typing, false);
    const key = add(appointment, consultant, content);
    later(READING_ALONG, () => countUnread(appointment, `${nodeOf(chat)}/${key}`));
    const language = patients.find(({ id }) => id === patient)?.language === 'en' ? 'en' : 'ar';
    push(patient, {
      data: {
        action: 'new_message_to_patient',
        messageId: key,
        consultant,
        patient,
        appointmentId: appointment._id,
      },
      notification: {
        title: find(consultants, consultant).nameV2[language],
        body: language === 'en' ? 'New message' : 'رسالة جديدة',
      },
    });
    return key;
  }

  function mark(appointment: Appointment, marks: { arrive: true; seen?: true }) {
    const chat = chatOf(appointment);
    const fresh = Object.entries(messagesOf(chat)).filter(
      ([, message]) => message.from === chat.patient && Object.keys(marks).some((name) => !message[name]),
    );
    const changes = fresh.flatMap(([key]) =>
      Object.entries(marks).map(([name, value]) => [`${key}/${name}`, value]),
    );
    if (changes.length) realtime.update(nodeOf(chat), Object.fromEntries(changes));
  }

  const setTyping = (appointment: Appointment, isTyping: boolean) => {
    const { consultant, patient } = chatOf(appointment);
    realtime.set(`conversations-typing/${consultant}${patient}/consultantTyping`, isTyping);
  };

  /** What consultants answer. They can only read what was sealed for them. */
  function answerTo(chat: Chat, { type, message }: StoredMessage) {
    const key = keyOf(chat);
    const isReadable = type !== 'text' || (key && unseal(key, String(message)));
    const answers = ANSWERS_TO[type];
    return isReadable ? answers?.[Math.floor(Math.random() * answers.length)] : UNREADABLE;
  }

  /** Lets the consultant receive, read and answer a new message. In tests, the test does that. */
  function awaitAnswer(appointment: Appointment, key: string) {
    if (!live) return;
    const chat = chatOf(appointment);
    const node = nodeOf(chat);
    unanswered.set(node, key);
    const message = messagesOf(chat)[key]!;
    const answer = answerTo(chat, message);
    const isLast = () => unanswered.get(node) === key;
    later(RECEIVES, () => mark(appointment, { arrive: true }));
    later(READS, () => {
      mark(appointment, { arrive: true, seen: true });
      if (answer && isLast()) setTyping(appointment, true);
    });
    later(ANSWERS, () => {
      if (answer && isLast()) say(appointment, { type: 'text', text: answer });
    });
  }

  const met = ({ userId, appointmentId }: ToWhom) => {
    const own = appointments.filter(({ patient }) => patient === userId);
    if (appointmentId) return find(own, appointmentId);
    const withSomebody = own.filter(({ consultant }) => consultant);
    const inTime = withSomebody.toSorted((a, b) => (a.start ?? Infinity) - (b.start ?? Infinity));
    const found =
      inTime.find((one) => statusOf(one) === 'on-going') ??
      inTime.findLast((one) => statusOf(one) === 'completed') ??
      inTime[0];
    return found ?? fail(404, { error: 'This patient has no session with anybody' });
  };

  return {
    add,
    awaitAnswer,
    chatOf,
    messagesOf,
    say,
    readAll({ _id, patient }: Appointment) {
      const unread = `PatientChatCount/${patient}/${_id}`;
      if (!realtime.get(unread)) return;
      realtime.set(unread, 0);
      desk.tellUnread(patient);
    },
    /** Seals what was written before the patient had a key. */
    sealFor(patient: string) {
      const own = waiting.filter((one) => one.patient === patient && keyOf(one));
      const sealed = own
        .filter(({ path }) => realtime.get(path))
        .map((one) => [one.path, seal(keyOf(one)!, one.text)]);
      if (sealed.length) realtime.update('', Object.fromEntries(sealed));
      waiting.splice(0, waiting.length, ...waiting.filter((one) => !own.includes(one)));
      const chats = Object.keys(realtime.get('encryption') ?? {});
      for (const chat of chats.filter((one) => one.endsWith(patient))) {
        realtime.set(`encryption/${chat}`, { pending: false });
      }
    },
    /** Says how a session is held, either in the notice that the patient has answered or in a new one. */
    tellMethod(appointment: Appointment, acceptedMethod: string, messageId?: string) {
      if (!appointment.consultant) return;
      const chat = chatOf(appointment);
      if (messageId && messagesOf(chat)[messageId]) {
        realtime.set(`${nodeOf(chat)}/${messageId}/acceptedMethod`, acceptedMethod);
      } else {
        const about = { data, appointment, message: acceptedMethod };
        add(appointment, chat.consultant, contentOf('ACCEPTED_METHODS', about)!);
      }
    },
    acts: {
      /** The patient's messages reach the consultant's device. */
      receive: (who: ToWhom) => mark(met(who), { arrive: true }),
      /** The consultant reads them. */
      read: (who: ToWhom) => mark(met(who), { arrive: true, seen: true }),
      type: (who: ToWhom) => setTyping(met(who), true),
      stopTyping: (who: ToWhom) => setTyping(met(who), false),
      /** The consultant writes, or the server leaves a notice: any kind of message. */
      write({ message, kind = 'text', ...who }: ToWhom & ToWrite) {
        const appointment = met(who);
        const content =
          contentOf(kind, { data, appointment, message }) ??
          fail(400, { error: `Say which kind: ${KINDS.join(', ')}.` });
        return { appointmentId: appointment._id, key: say(appointment, content) };
      },
      /** The consultant deletes their last message. */
      takeBack(who: ToWhom) {
        const chat = chatOf(met(who));
        const last = Object.entries(messagesOf(chat)).findLast(
          ([, { from, type, deleted }]) => from === chat.consultant && !deleted && !CALL_LOGS.includes(type),
        );
        const [key] = last ?? fail(404, { error: 'The consultant has written nothing' });
        realtime.set(`${nodeOf(chat)}/${key}/deleted`, true);
        return { key };
      },
      /** Closes the chat, whatever the time is. */
      closeChat: (who: ToWhom) => realtime.set(`chat-status/${met(who)._id}`, { disable: true }),
      openChat: (who: ToWhom) => realtime.set(`chat-status/${met(who)._id}`, { disable: false }),
      /** Customer service asks the patient to share the conversation with them. */
      askForChatAccess({ userId }: ToWhom) {
        const ticketId = newId();
        realtime.set(`chat-access-request/${userId}/${ticketId}`, 'sent');
        push(userId, {
          data: { action: 'chat_access_request' },
          notification: { title: 'Halvio', body: 'طلب مشاركة محادثة' },
        });
        return { ticketId };
      },
    },
  };
}
