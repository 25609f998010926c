/*
 * Runs the chat between a patient and a consultant: keys, messages, read marks, call logs and the
 * refusal of access to a conversation. A posted body is first reduced to known fields by
 * sentContent, which the group chats use as well. Text must then arrive sealed before it is stored
 * and an answer is awaited. Routes for an appointment find it among the patient's own.
 */
import { conversations, historyPage } from '../acts/conversations';
import { fail } from '../answers';
import appointmentsData from '../data/appointments';
import chatData from '../data/chat';
import { CALL_LOGS, type Content } from '../data/chat-messages';
import consultantsData from '../data/consultants';
import serverData from '../data/server';
import { fields } from '../fields';
import { find } from '../records';
import { defineRoutes, type Request } from '../routing';
import { isEnvelope, keyPairOf } from '../sealing';

/** The fields that each kind of message from a patient must have. */
const KINDS = {
  text: { message: 'text' },
  voice: { uri: 'text', duration: 'number', meteringValues: 'list' },
  image: { uri: 'text' },
  file: { uri: 'text' },
} as const;
/**
 * These are accepted with each kind above, so an image may also carry a name or size.
 */
const OPTIONAL = { name: 'text?', size: 'number?', pagesCount: 'number?' } as const;

/** What a patient posts to a chat, without fields for the device only. The sender comes from the token. */
export function sentContent(body: Record<string, unknown>): Content & { timestamp: number } {
  const { type, timestamp } = fields(body, { type: 'text', timestamp: 'number' });
  // A call log needs only its type and time, and the type is stored a second time as callType.
  if (CALL_LOGS.includes(type)) return { type, callType: type, timestamp };
  // hasOwn looks at the object's own keys only, so an inherited name such as "toString" is not
  // taken for a kind.
  if (!Object.hasOwn(KINDS, type)) return fail(400, { error: `Patients send no messages of type ${type}` });
  return { type, timestamp, ...fields(body, { ...KINDS[type as keyof typeof KINDS], ...OPTIONAL }) };
}

export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { appointments } = data(appointmentsData);
  const { consultants } = data(consultantsData);
  const { publicKeys } = data(serverData);
  const { visits, calls } = data(chatData);
  const chats = conversations(service);

  const asked = ({ params, patient }: Request & { params: { id: string } }) =>
    find(
      appointments.filter((one) => one.patient === patient.id),
      params.id,
    );

  // The consultant is looked up first, so the key pair is asked for with a stored id, and only the
  // public half is returned.
  on.get('api/consultants/:id/key', { access: 'patient' }, ({ params }) => ({
    key: keyPairOf(find(consultants, params.id)._id).publicKey,
  }));

  on.put('v2.0/api/check-encryption', ({ body, patient }) => {
    const { consultant, patient: id } = fields(body, { consultant: 'id', patient: 'id' });
    if (id !== patient.id) fail(403, { message: 'Forbidden' });
    const isEncrypted = publicKeys.has(id);
    // The node joins the consultant's id and the patient's id without a separator. Its flag is the
    // reverse of the answer: a patient without a public key is pending.
    realtime.set(`encryption/${find(consultants, consultant)._id}${id}`, { pending: !isEncrypted });
    return { isEncrypted };
  });

  on.get('api/appointments/chats/recent', ({ query, patient }) => {
    if (query.get('patientId') !== patient.id) fail(403, { message: 'Forbidden' });
    const { _id: consultant } = find(consultants, query.get('consultantId'));
    return historyPage(chats.messagesOf({ consultant, patient: patient.id }), query);
  });

  on.post('api/appointments/:id/chat', { apiversion: 'v3' }, (request) => {
    const appointment = asked(request);
    const content = sentContent(request.body);
    // Only text has to be sealed. Voice, image and file messages pass with their fields as they
    // are.
    if (content.type === 'text' && !isEnvelope(String(content.message))) {
      fail(400, { error: 'The text must be sealed with the chat key' });
    }
    // The key of the stored message is what awaitAnswer needs, so the message has to be added
    // first.
    const key = chats.add(appointment, request.patient.id, content);
    chats.awaitAnswer(appointment, key);
    return {};
  });

  // The patient has opened the chat, and has read the new messages.
  on.put('api/appointments/:id/chat', (request) => {
    chats.readAll(asked(request));
    return {};
  });
  on.put('v2.0/api/appointments/:id/chat-logs', (request) => {
    visits.push({ appointment: asked(request)._id, at: Date.now() });
    return {};
  });
  on.patch('api/calls/logs', { access: 'patient' }, ({ body }) => {
    const { callLogId, action } = fields(body, { callLogId: 'text', action: 'text' });
    if (!['START', 'END'].includes(action)) fail(400, { error: 'action must be START or END' });
    // Merging keeps the other time: END after START leaves both. Repeating an action replaces its
    // earlier time.
    calls.set(callLogId, { ...calls.get(callLogId), [action]: Date.now() });
    return {};
  });

  on.patch('v2.0/api/tickets/:id/chat-access-response', ({ params, body, patient }) => {
    const { status } = fields(body, { status: 'text' });
    const node = `chat-access-request/${patient.id}/${params.id}`;
    // This route takes only a refusal, and any other status ends with 400.
    if (status !== 'rejected') fail(400, { message: 'A consent needs a code' });
    // The request must still be open. Refusing changes the node from "sent", so a second refusal
    // ends with 404.
    if (realtime.get(node) !== 'sent') fail(404, { message: 'Nobody asks for this conversation' });
    realtime.set(node, status);
    return { status };
  });
});
