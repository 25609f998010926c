import { chatIdOf } from '@/chat';
import { signedInPatient } from '@/foundation/here';
import { isKey } from '@/foundation/text';
import { lookForAnswer } from '@/insurance/request/insurer-answers';
import { type RemoteMessage } from '@/platform/notices';
import { mergeValue, readOnce } from '@/platform/realtime';
import { supportMessaging } from '@/platform/sinks';
import { refreshAppointments } from '@/server/appointments';
import { NotifService } from '@/server/notifications';
import { signInToFirebase } from '@/server/realtime';
import { goToChat, isAnyChatOpen, isChatOpen, ringInApp } from './go-to';
import { onNotif } from './on-opened';
import { isForPatient, type PushPayload, type PushSubject, readPayload } from './payload';
import { refreshComments, refreshReports, refreshTickets, resetAnswers } from './refresh';

const subjects: (PushSubject | undefined)[] = [
  'consultant_profile',
  'program_details',
  'event_page',
  'custom_link',
];

/** A session that starts opens its chat, unless the patient is in another chat. */
function followSession({ appointmentId }: PushPayload) {
  refreshAppointments();
  const isOpen = isChatOpen(appointmentId);
  if (isAnyChatOpen() && !isOpen) return true;
  supportMessaging.hide();
  if (!isOpen) void goToChat(appointmentId);
  return false;
}

/** Does at once what the message asks for. True if the patient should see a notice. */
function act(payload: PushPayload): boolean {
  switch (payload.action) {
    case 'insurance_followup_status_update':
      refreshAppointments();
      // The patient may be waiting for this answer on the session's page, or for a consultant who won't come.
      if (payload.appointmentId) void lookForAnswer(payload.appointmentId);
      return true;
    case 'chat_access_request':
    case 'new_prescription':
    case 'new_medical_prescription':
      return true;
    case 'NEW_COMMUNITY_POST_COMMENT':
      refreshComments(payload.post);
      return true;
    case 'new_message_to_patient':
      markArrived(payload).catch(() => {});
      return !isChatOpen(payload.appointmentId);
    case 'close_ticket':
    case 'ticket_in_progress':
    case 'ticket_request_data':
      refreshTickets();
      return true;
    case 'appointment_started':
    case 'appointment_ended':
      return followSession(payload);
    case 'appointment_transferred':
      refreshAppointments();
      return false;
    case 'respond-status-upload':
      refreshReports();
      return false;
    case 'NEW_ANSWER':
      resetAnswers(payload.consultantId);
      return false;
    case 'audio':
    case 'video':
    case 'new_call_to_patient':
      ringInApp(payload);
      return false;
    default:
      return false;
  }
}

/** A push that arrives while the app is in front. */
export function handleForegroundMessage(message: RemoteMessage) {
  const payload = readPayload(message.data, message.sentAt);
  if (!isForPatient(payload)) return;
  if (payload.type === 'NEW_TICKET_MESSAGE') refreshTickets();
  const isNews = act(payload) || subjects.includes(payload.subjectType);
  const { title = '', body = '' } = message.notification ?? {};
  if (isNews && (title || body)) DisplayLocalNotification(title, body, message);
}

/** Lets the consultant see that a message has reached this device. A deleted message isn't written again. */
async function markArrived({ consultant, patient, messageId }: PushPayload) {
  const userId = signedInPatient()?.id;
  if (!userId || !isKey(consultant) || !isKey(patient) || !isKey(messageId)) return;
  const message = `messages/${chatIdOf(consultant, patient)}/${messageId}`;
  await signInToFirebase(userId);
  if (await readOnce(message)) await mergeValue(message, { arrive: true });
}

let service: NotifService | undefined;

/**
 * The process's only service for notices of pushes. Made once the store knows who is signed in, since the
 * notice that started the app comes as soon as there is a listener.
 */
export function startNotices() {
  service ??= new NotifService(() => {}, onNotif);
  return service;
}

/** Shows a push that arrives while the app is in front, since the system doesn't. */
const DisplayLocalNotification = (title: string, body: string, message: RemoteMessage) =>
  startNotices().localNotif('sample.mp3', body, title, message);
