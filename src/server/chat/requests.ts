import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { type MessagePlace } from '@/server/query';
import { readHistory } from './read-message';
import { type ChatMessageRecord } from './records';

/** Milliseconds. The patient watches a message until it is sent. */
const SENDING = 40_000;

type Given = { signal?: AbortSignal };

export async function getAppointmentMessages(consultantId: string, patientId: string, place: MessagePlace) {
  const { data } = await http.get<unknown>('api/appointments/chats/recent', {
    params: { consultantId, patientId, ...place },
  });
  return readHistory(data, place);
}

/** Takes the `_id` of an appointment, but its `id` for the items of a call. */
export const sendItemToChat = async (
  appointmentId: string,
  item: ChatMessageRecord,
  { signal }: Given = {},
) =>
  void (await http.post(path`api/appointments/${appointmentId}/chat`, item, {
    headers: { apiVersion: 'v3' },
    timeout: SENDING,
    signal,
  }));

export const sendItemToEventChat = async (eventId: string, item: ChatMessageRecord, { signal }: Given = {}) =>
  void (await http.post(path`api/events/chat?eventId=${eventId}`, item, { timeout: SENDING, signal }));

/** An upload has failed if the reply doesn't name the file, whatever its status says. */
async function upload(address: string, file: Blob, names: string[], { signal }: Given) {
  const form = new FormData();
  form.append('file', file);
  const { data } = await http.post<unknown>(address, form, { signal });
  const reply = asRecord(data);
  const key = names.map((name) => asText(reply[name])).find(Boolean);
  if (!key) throw new Error('The server did not keep the file.');
  return key;
}

/** Uploads give the file's key on the server. They take what `toFormPart` makes. */
export const uploadFile = (file: Blob, given: Given = {}) =>
  upload('api/upload/general', file, ['contentKey'], given);
export const uploadImage = (file: Blob, given: Given = {}) =>
  upload('api/images/upload', file, ['image'], given);
/** The servers don't agree on the name of this key. */
export const uploadVoice = (file: Blob, given: Given = {}) =>
  upload('api/chats/upload-vc', file, ['contentKey', 'key', 'image'], given);

/** Whether the server regards the chat of the two as encrypted. */
export async function checkEncryption(consultantId: string, patientId: string): Promise<boolean> {
  const body = { consultant: consultantId, patient: patientId };
  const { data } = await http.put<unknown>('v2.0/api/check-encryption', body);
  return asRecord(data).isEncrypted === true;
}

/** Tells that the patient has the chat in front, so that nothing in it counts as unread any more. */
export const chatScreenOpened = async (appointmentId: string) =>
  void (await http.put(path`api/appointments/${appointmentId}/chat`));

/** Notes that the patient has visited the chat. */
export const markChatVisited = async (appointmentId: string) =>
  void (await http.put(path`v2.0/api/appointments/${appointmentId}/chat-logs`));

/** Marks the beginning or the end of a call in the servers' own record of it. */
export const patchCallLog = async (callLogId: string | null | undefined, action: 'START' | 'END') => {
  if (callLogId) await http.patch('api/calls/logs', { action, callLogId });
};

type ChatAccessAnswer = { ticketId: string; status: 'rejected' };

/** Refuses to show a conversation to customer service. */
export const updateChatAccessRequest = async ({ ticketId, status }: ChatAccessAnswer) =>
  (await http.patch<unknown>(path`v2.0/api/tickets/${ticketId}/chat-access-response`, { status })).data;

/** Asks the consultant of a session for a treatment plan. */
export const requestTreatmentPlan = async (appointmentId: string) =>
  void (await http.post(path`api/treatment-plan/requests?appointmentId=${appointmentId}`));
