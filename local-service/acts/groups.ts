import { fail } from '../answers';
import chatData from '../data/chat';
import { contentOf, KINDS, type Content } from '../data/chat-messages';
import consultantsData from '../data/consultants';
import eventsData, { statusOf, type Event } from '../data/events';
import { groupSamples } from '../data/group-samples';
import serverData, { type Patient } from '../data/server';
import { keyAt, newKey } from '../realtime/database';
import { GROUP_MESSAGES, REMOVED } from '../realtime/rules';
import { find } from '../records';
import type { Service } from '../routing';
import type { Messages, StoredMessage, ToWrite } from './conversations';

const MINUTE = 60_000;
/** Timers can't wait longer than 24 days. */
const LONGEST_WAIT = 20 * 1440 * MINUTE;
/** Milliseconds after a patient's message until another member answers. Later a host does. */
const MEMBER_ANSWERS = 3000;
const HOST_ANSWERS = 7000;

type ToGroup = {
  userId: string;
  /** If missing, the group that is meeting now, or else the first that the patient has joined. */
  eventId?: string;
};

/** The groups that meet in the app, with their chats. */
export function groups({ data, realtime, push, later, live }: Service) {
  const { events, subscriptions } = data(eventsData);
  const { consultants } = data(consultantsData);
  const { patients } = data(serverData);
  const { opened } = data(chatData);

  /** Reports whether a group is meeting, now and when that changes with time. */
  function follow(event: Event) {
    const { _id, start = 0, minutes } = event;
    const now = Date.now();
    realtime.set(`event-groups/${_id}/status`, statusOf(event));
    const next = [start, start + minutes * MINUTE].find((moment) => moment > now);
    if (next && next - now < LONGEST_WAIT) later(next - now, () => follow(event));
  }

  const hasJoined = (patient: string, event: string) =>
    subscriptions.some((one) => one.event === event && one.patient === patient);
  const removalOf = (patient: string, event: string) => realtime.get(`${REMOVED}/${event}/${patient}`);

  const belongs = (patient: string, event: string) => hasJoined(patient, event) && !removalOf(patient, event);
  const joinedPatients = (event: Event) => patients.filter(({ id }) => belongs(id, event._id));

  /** Groups have no keys: all their members read the messages unsealed. */
  const plain = ({ text, ...message }: Content) =>
    text === undefined ? message : { ...message, message: text };

  function messagesOf(event: Event) {
    const node = `${GROUP_MESSAGES}/${event._id}`;
    if (!opened.has(node)) {
      opened.add(node);
      if (!realtime.get(node)) {
        const samples = groupSamples(data, event).map((message, at) => [
          keyAt(message.timestamp, String(at).padStart(12, '0')),
          plain(message),
        ]);
        realtime.update(node, Object.fromEntries(samples));
      }
    }
    return (realtime.get(node) ?? {}) as Messages;
  }

  type Sender = { id: string; name?: string };

  function add(event: Event, { id, name }: Sender, content: Content) {
    messagesOf(event);
    const key = newKey();
    const message = { timestamp: Date.now(), ...plain(content), from: id, senderName: name };
    realtime.set(`${GROUP_MESSAGES}/${event._id}/${key}`, message);
    for (const reader of joinedPatients(event).filter((one) => one.id !== id)) {
      realtime.set(`totalEventChatCount/${event._id}/${reader.id}/count`, { '.sv': { increment: 1 } });
      tell(event, reader, 'event-chat-message', name ?? '');
    }
    return key;
  }

  function tell(event: Event, { id, language }: Patient, action: string, body: string) {
    const title = event.titleV2[language === 'en' ? 'en' : 'ar'];
    push(id, { data: { action, eventId: event._id }, notification: { title, body } });
  }

  const hostOf = (event: Event): Sender => {
    const { _id, nameV2 } = find(consultants, event.hosts[0]);
    return { id: _id, name: nameV2.ar };
  };
  const memberOf = ({ members }: Event): Sender => {
    const { _id, name } = members[Math.floor(Math.random() * members.length)]!;
    return { id: _id, name };
  };

  const eventOf = ({ userId, eventId }: ToGroup) => {
    if (eventId) return find(events, eventId);
    const own = events.filter(({ _id, isInsideApp }) => isInsideApp && hasJoined(userId, _id));
    const found = own.find((event) => statusOf(event) === 'STARTED') ?? own[0];
    return found ?? fail(404, { error: 'This patient has joined no group' });
  };

  /** Tells the members of a group that it begins or ends. */
  function change(event: Event, times: Pick<Event, 'start' | 'minutes'>, action: string, words: string) {
    Object.assign(event, times);
    follow(event);
    joinedPatients(event).forEach((patient) => tell(event, patient, action, words));
    return { eventId: event._id };
  }

  return {
    follow,
    add,
    belongs,
    /** The messages that a member may read. A removed member keeps the earlier ones, strangers get 403. */
    readable(patient: Patient, event: Event) {
      if (!hasJoined(patient.id, event._id)) fail(403, { message: 'Only for those who have joined' });
      const removal = removalOf(patient.id, event._id);
      if (typeof removal !== 'number') return messagesOf(event);
      const before = ([, { timestamp }]: [string, StoredMessage]) => timestamp <= removal;
      return Object.fromEntries(Object.entries(messagesOf(event)).filter(before));
    },
    /** Ends the request with 403 if the patient isn't in the group. */
    admit({ id }: Patient, event: Event) {
      if (!belongs(id, event._id)) fail(403, { message: 'Only for those who belong to the group' });
    },
    /** Lets the group answer after a moment. In tests, the test does that. */
    awaitAnswers(event: Event) {
      if (!live) return;
      const answer = (sender: Sender, text: string) => () =>
        void (statusOf(event) === 'STARTED' && add(event, sender, { type: 'text', text }));
      later(MEMBER_ANSWERS, answer(memberOf(event), 'أنا أيضًا مررت بهذا. شكرًا لأنك قلتها.'));
      later(HOST_ANSWERS, answer(hostOf(event), 'شكرًا للمشاركة. من يحب أن يضيف شيئًا؟'));
    },
    acts: {
      /** A host of the group writes, or another member. */
      writeInGroup({
        message,
        kind = 'text',
        as = 'host',
        ...who
      }: ToGroup & ToWrite & { as?: 'host' | 'member' }) {
        const event = eventOf(who);
        const appointment = { _id: '', patient: who.userId, consultant: event.hosts[0] };
        const content =
          contentOf(kind, { data, appointment, message }) ??
          fail(400, { error: `Say which kind: ${KINDS.join(', ')}.` });
        const sender = as === 'member' ? memberOf(event) : hostOf(event);
        return { eventId: event._id, key: add(event, sender, content) };
      },
      /** A host removes the patient from the group. */
      removeFromGroup(who: ToGroup) {
        const event = eventOf(who);
        realtime.set(`${REMOVED}/${event._id}/${who.userId}`, Date.now());
        return { eventId: event._id };
      },
      /** A host switches the patient's sound or picture off in the meeting. */
      muteInGroup({
        sound = true,
        picture = false,
        ...who
      }: ToGroup & { sound?: boolean; picture?: boolean }) {
        const event = eventOf(who);
        const order = { ...(sound && { mutedAudio: true }), ...(picture && { mutedVideo: true }) };
        realtime.update(`event-muted-patient/${event._id}/${who.userId}`, order);
        return { eventId: event._id };
      },
      startGroup(who: ToGroup) {
        const times = { start: Date.now(), minutes: 90 };
        return change(eventOf(who), times, 'event-started', 'بدأ اللقاء');
      },
      endGroup(who: ToGroup) {
        const event = eventOf(who);
        const start = Math.min(event.start ?? Infinity, Date.now() - MINUTE);
        const minutes = Math.floor((Date.now() - start) / MINUTE);
        return change(event, { start, minutes }, 'event-ended', 'انتهى اللقاء');
      },
    },
  };
}
