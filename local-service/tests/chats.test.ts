/*
 * Tests the chats with consultants, group chats, the sharing of a conversation and uploaded files
 * against a running local service. Messages are sealed and opened with the app's own encryption,
 * and the database rules are tried through the app's own realtime client. `service.consultant`
 * makes the other side act, while `service.realtime` looks into the database without those rules.
 * A reset before each test keeps them independent.
 */
import { chatIdOf } from '@/shared/encryption/chat-id';
import { decrypt, encrypt } from '@/shared/encryption/envelope';
import { newKeyPair, sharedSecret } from '@/shared/encryption/key-agreement';
import {
  closeRealtime,
  configureRealtime,
  mergeValue,
  onChild,
  readOnce,
  setValue,
  signInWithCustomToken,
} from '@/platform/realtime';
import type { Messages } from '../acts/conversations';
import { localService, type Who } from '../testing';
import { newToken } from '../tokens';
import { visitor } from './visitor';

// Only the loading is replaced. What it gives is the real client, so the database test really
// connects to the service.
jest.mock('@/platform/realtime/load-client', () => ({
  loadClient: async () => jest.requireActual('@/platform/realtime/client'),
}));

const service = localService();
beforeEach(() => service.reset());

/** The chat of a session that runs, as the app uses it. */
async function chat(who?: Who) {
  const client = await visitor(service, who);
  const { _id: appointmentId, consultant } = (await client.sessions('on-going'))[0]!;
  const consultantId = consultant!._id;
  // The pair is new at each call, so the service can't work out the shared key before `putUpKey`
  // has sent the public half.
  const pair = newKeyPair();
  const { data } = await client.get<{ key: string }>(`api/consultants/${consultantId}/key`);
  // The patient's private key and the consultant's public key give the same secret as the two
  // opposite halves do.
  const key = sharedSecret(pair.privateKey, data.key);
  const params = { consultantId, patientId: client.id };
  const recent = async (more: object = {}) => {
    const reply = await client.get<Messages>('api/appointments/chats/recent', {
      params: { ...params, ...more },
    });
    return reply.data;
  };
  return {
    client,
    appointmentId,
    key,
    node: `messages/${chatIdOf(consultantId, client.id)}`,
    recent,
    // Left to the tests, so that one can look at the chat before the service has the patient's
    // key.
    putUpKey: () => client.post(`api/patients/${client.id}/key`, { key: pair.publicKey }),
    send: (body: object) =>
      client.post(
        `api/appointments/${appointmentId}/chat`,
        { timestamp: Date.now(), ...body },
        client.version('v3'),
      ),
  };
}
const texts = (messages: Messages, key: string) =>
  Object.values(messages)
    .filter(({ type }) => type === 'text')
    .map(({ message }) => decrypt(key, message as string));

test('a long chat comes in pages, the oldest first, and opens with the patient’s first key', async () => {
  const { recent, key, putUpKey } = await chat();
  const first = await recent();
  // Until the patient's key is there, no text may open with the shared key. Afterwards each one
  // must.
  expect(texts(first, key)).not.toContainEqual(expect.any(String));
  await putUpKey();
  expect(texts(await recent(), key)).not.toContain(undefined);

  const seen = Object.entries(first);
  let keys = Object.keys(first);
  // The first page holds up to 100 messages, the older ones up to 50. A page asked for with `key`
  // ends with that very message, which is checked and then cut off, so a full older page adds 49.
  // A page shorter than its limit is the beginning of the chat and ends the loop.
  for (let limit = 100; keys.length === limit;) {
    limit = 50;
    const older = await recent({ limit, key: keys[0] });
    expect(Object.keys(older).at(-1)).toBe(keys[0]);
    keys = Object.keys(older);
    seen.unshift(...Object.entries(older).slice(0, -1));
  }
  expect(seen.length).toBeGreaterThan(150);
  const times = seen.map(([, { timestamp }]) => timestamp);
  // The sort keeps equal timestamps as they are, so messages of the same moment don't fail this.
  expect(times).toEqual(times.toSorted((a, b) => a - b));
  expect(new Set(seen.map(([, { type }]) => type)).size).toBeGreaterThan(20);
});

test('a message is the sender’s, sealed, and marked and answered by the consultant', async () => {
  const { client, send, recent, key, node, putUpKey, appointmentId } = await chat('friend');
  await putUpKey();
  // The service refuses a text that isn't sealed.
  expect((await send({ type: 'text', message: 'readable' })).status).toBe(400);
  // `from` and `sending` are there to be ignored: the exact comparison below expects the patient's
  // own id as the sender and no `sending`.
  await send({ type: 'text', message: encrypt(key, 'مرحبًا'), from: 'somebody', sending: true });
  const [sent, mine] = Object.entries(await recent()).at(-1)!;
  expect(mine).toEqual({
    type: 'text',
    message: expect.any(String),
    from: client.id,
    appointment: appointmentId,
    timestamp: expect.any(Number),
  });

  await service.consultant('receive', { who: 'friend' });
  // Being received adds a single field to the message and leaves the others alone.
  expect(await service.realtime.get(`${node}/${sent}`)).toEqual({ ...mine, arrive: true });
  await service.consultant('read', { who: 'friend' });
  expect(await service.realtime.get(`${node}/${sent}/seen`)).toBe(true);
  const written = await service.consultant('write', { who: 'friend', message: 'أهلًا' });
  const answer = (await recent())[written.key!]!;
  expect(decrypt(key, answer.message as string)).toBe('أهلًا');

  // The message counts as unread until the patient opens the chat.
  const unread = () => service.realtime.get(`PatientChatCount/${client.id}/${appointmentId}`);
  // The count may appear some time after the message, so this asks again every 100 ms. If it never
  // does, Jest's time limit ends the test.
  while (!(await unread())) await new Promise((next) => setTimeout(next, 100));
  expect(await service.realtime.get(`AllPatientChatCount/${client.id}`)).toEqual({ opened: 1, closed: 0 });
  await client.put(`api/appointments/${appointmentId}/chat`);
  expect(await unread()).toBe(0);
});

test('a group is closed to strangers, and a removed member only reads what was said before', async () => {
  const client = await visitor(service, 'friend');
  const stranger = await visitor(service, 'member');
  const { eventId } = await service.consultant('writeInGroup', { who: 'friend', message: 'before' });
  const params = { eventId };
  // Gives the newest message, or the status if the request was refused, so that one helper serves
  // both kinds of check.
  const history = async (who = client) => {
    const { status, data } = await who.get<Messages>('api/events/chats/recent', { params });
    return status === 200 ? Object.values(data).at(-1)! : status;
  };
  const post = async (who = client) => {
    const message = { type: 'text', message: 'hello', timestamp: Date.now(), senderName: 'A host' };
    return (await who.post('api/events/chat', message, { params })).status;
  };
  expect([await history(stranger), await post(stranger)]).toEqual([403, 403]);
  expect(await post()).toBe(200);
  // The request claimed to come from `A host`, but the message has to carry the name that the
  // service knows for the patient.
  expect(await history()).toMatchObject({ message: 'hello', from: client.id, senderName: 'مريم المنصوري' });

  await service.consultant('removeFromGroup', { who: 'friend' });
  // Somebody else writes to the same group after the removal, so there is a newer message that the
  // removed member must not get.
  await service.consultant('writeInGroup', { who: 'running', eventId, message: 'after' });
  expect(await post()).toBe(403);
  expect(await history()).toMatchObject({ message: 'hello' });
});

test('the database gives a group’s messages to its members, who change only their own', async () => {
  const client = await visitor(service, 'friend');
  const { eventId } = await service.consultant('writeInGroup', { who: 'friend', message: 'first' });
  const message = { type: 'text', message: 'hello', timestamp: 1 };
  await client.post('api/events/chat', message, { params: { eventId } });
  const group = `event-messages/${eventId}`;
  const messages = (await service.realtime.get(group)) as Messages;
  // The last two keys are the consultant's message and then the patient's, in the order in which
  // they were written.
  const [theirs, mine] = Object.keys(messages).slice(-2);

  configureRealtime({ databaseUrl: service.url, apiKey: '', emulator: true });
  const denied = { code: 'database/permission-denied' };
  // This patient is no member of the group, so even reading is refused.
  await signInWithCustomToken(newToken((await service.session('member')).user.id));
  await expect(readOnce(group)).rejects.toMatchObject(denied);
  await signInWithCustomToken(newToken(client.id));
  // Members may mark their own message as deleted. The three attempts that follow must fail:
  // changing another's message, changing the sender's name on their own, and emptying the group.
  await mergeValue(`${group}/${mine}`, { deleted: true });
  await expect(mergeValue(`${group}/${theirs}`, { deleted: true })).rejects.toMatchObject(denied);
  await expect(mergeValue(`${group}/${mine}`, { senderName: 'A host' })).rejects.toMatchObject(denied);
  await expect(setValue(group, null)).rejects.toMatchObject(denied);

  const heard: unknown[] = [];
  // The refusal resolves this promise, so the test can wait for the moment when the open listener
  // is closed.
  const closed = new Promise((refused) => {
    onChild({ path: group, limitToLast: 1 }, { added: (one) => heard.push(one) }, refused);
  });
  // The listener must have its first message before the member is removed. Otherwise the refusal
  // could come first and `heard` would stay empty.
  while (!heard.length) await new Promise((next) => setTimeout(next, 20));
  await service.consultant('removeFromGroup', { who: 'friend' });
  await service.consultant('writeInGroup', { who: 'running', eventId });
  await expect(closed).resolves.toMatchObject(denied);
  // Exactly one entry shows that the message written after the removal never reached the listener.
  expect(heard).toEqual([expect.objectContaining({ message: 'hello', deleted: true })]);
  // Nor may the patient clear the entry that stands under their own id here.
  await expect(
    setValue(`event-fired-patients-production/${eventId}/${client.id}`, null),
  ).rejects.toMatchObject(denied);
  await closeRealtime();
});

test('a request to share a conversation ends with a refusal, or with the code that was sent for it', async () => {
  const client = await visitor(service);
  const { user } = await service.session();
  const number = { mobile: user.mobile, countryCode: user.countryCode };
  const asked = () => service.realtime.get(`chat-access-request/${client.id}`);
  const { ticketId: first = '' } = await service.consultant('askForChatAccess');
  const { ticketId: second = '' } = await service.consultant('askForChatAccess');
  await client.patch(`v2.0/api/tickets/${first}/chat-access-response`, { status: 'rejected' });
  // Each request has its own state: refusing the first leaves the second as it was.
  expect(await asked()).toEqual({ [first]: 'rejected', [second]: 'sent' });
  const token = 'local-one-time-code-token';
  await client.post('api/otp/resend', { ...number, ticketId: second, TWILIO_TOKEN: token });
  const code = { ...number, otp: '1234', userType: 'patient', chatAccessRequest: true };
  expect((await client.post('api/verify', code)).status).toBe(200);
  // The verification itself names no ticket, so the accepted one has to be the one for which the
  // code was sent.
  expect(await asked()).toEqual({ [first]: 'rejected', [second]: 'accepted' });
});

test('a file is served with the type of its name, and never as a page', async () => {
  const client = await visitor(service);
  const served = async (name: string, type: string) => {
    const form = new FormData();
    form.append('file', new File(['<script>'], name, { type }));
    const { data } = await client.post<{ contentKey: string }>('api/upload/general', form);
    const { headers } = await client.get(`assets/${data.contentKey}`);
    expect(headers['x-content-type-options']).toBe('nosniff');
    return headers['content-type'];
  };
  // The ending decides, in capitals too, and not the type that the upload claims. A page becomes
  // plain bytes, so a browser won't run its script. Without an ending, the claimed image type is
  // kept.
  expect(await served('page.html', 'text/html')).toBe('application/octet-stream');
  expect(await served('report.PDF', 'text/html')).toBe('application/pdf');
  expect(await served('image', 'image/jpeg')).toBe('image/jpeg');
});
