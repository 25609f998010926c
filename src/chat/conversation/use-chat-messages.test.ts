import { act, waitFor } from '@testing-library/react';
import { decrypt } from '@/shared/encryption/envelope';
import { newKeyPair, sharedSecret } from '@/shared/encryption/key-agreement';
import { ensureKeyPair, keysAtRest } from '@/chat/keys/key-pair';
import { cacheStorage, storage } from '@/foundation/storage';
import { type CurrentAppointment, store } from '@/foundation/store';
import { pickDocument } from '@/platform/files';
import { getAppointmentById } from '@/server/appointments';
import { appointmentMessagesKey, type ChatMessageRecord } from '@/server/chat';
import { queryClient } from '@/server/query';
import { endSession } from '@/server/session';
import { renderAccessor, signedInService } from '@/server/testing';
import { currentSends } from '@/shared/conversation/outbox';
import { useChatMessages } from './use-chat-messages';

jest.mock('@/platform/files', () => ({
  ...jest.requireActual<object>('@/platform/files'),
  pickDocument: jest.fn(),
  toFormPart: async ({ name }: { name: string }) => new File(['%PDF'], name, { type: 'application/pdf' }),
}));

const service = signedInService();

/** Runs now. All sessions with its consultant have more than 150 messages. */
const APPOINTMENT = '62dc09e388149fc89e76872b';
const NEXT_APPOINTMENT = '5932dca01f6298251f080034';
const posts = 'api/appointments/:id/chat';

let appointment: CurrentAppointment;
const patientId = () => store.getState().auth.user!.user.id;
const consultantId = () => appointment.consultant!._id;
const node = () => `messages/${consultantId()}${patientId()}`;

beforeEach(async () => {
  storage.clearAll();
  await cacheStorage.clearAll();
  appointment = (await getAppointmentById(APPOINTMENT)) as CurrentAppointment;
});

// Keys that are still on their way when the servers start again would leave half a pair, which no device
// replaces.
afterEach(() => keysAtRest(10_000));

const onDeleted = jest.fn();

async function openChat({ isFocused = true, atLeast = 90 } = {}) {
  const chat = renderAccessor(() =>
    useChatMessages({
      onDeleted,
      appointmentId: APPOINTMENT,
      appointment,
      consultantId: consultantId(),
      consultant: {},
      isFocused,
      isOffline: () => false,
    }),
  );
  await waitFor(() => expect(chat.result.current.messages.length).toBeGreaterThan(atLeast));
  const shown = (text: string) => chat.result.current.messages.filter(({ message }) => message === text);
  return { ...chat, shown, write: (text: string) => act(() => chat.result.current.sendTextMessage(text)) };
}

const posted = async () => (await service.requests(posts)).filter(({ method }) => method === 'POST');

test('a text goes out sealed, an answer comes, and both are marked as seen', async () => {
  await ensureKeyPair(patientId());
  const { result, shown, write } = await openChat();
  await write('  ');
  const takeText = await service.hold({ method: 'POST', path: posts });
  await write('مساء الخير');
  const [row] = shown('مساء الخير');
  expect(row).toMatchObject({ sending: true, isMine: true });
  await takeText();
  await waitFor(() =>
    expect(shown('مساء الخير')).toMatchObject([{ key: expect.any(String), rowKey: row!.rowKey }]),
  );
  expect(await posted()).toMatchObject([{ body: { type: 'text', appointment: APPOINTMENT } }]);
  expect(JSON.stringify(await posted())).not.toContain('مساء');

  await service.consultant('read', { appointmentId: APPOINTMENT });
  await service.consultant('write', { appointmentId: APPOINTMENT, message: 'مساء النور' });
  await waitFor(() => expect(shown('مساء النور')).toMatchObject([{ isMine: false, seen: true }]));
  expect(shown('مساء الخير')).toMatchObject([{ seen: true }]);
  const answer = await service.realtime.get(`${node()}/${shown('مساء النور')[0]!.key}`);
  expect(answer).toMatchObject({ seen: true, type: 'text', from: consultantId() });
  expect(
    JSON.stringify(queryClient.getQueryData(appointmentMessagesKey(consultantId(), patientId()))),
  ).not.toMatch(/مساء/);

  const reads = async () => (await service.requests('api/appointments/chats/recent')).length;
  const before = await reads();
  // The patient comes back to the app.
  document.dispatchEvent(new Event('visibilitychange'));
  await waitFor(async () => expect(await reads()).toBe(before + 1));

  await act(() => result.current.updateMessage(shown('مساء الخير')[0]!.key!, { deleted: true }));
  await waitFor(() => expect(result.current.messages[1]).toMatchObject({ deleted: true, isMine: true }));

  // Another session with the same consultant.
  await service.consultant('write', { appointmentId: NEXT_APPOINTMENT, message: 'إلى اللقاء' });
  const opened = async () =>
    (await service.requests(posts)).filter(({ method }) => method === 'PUT').map(({ path }) => path);
  await waitFor(async () => expect(await opened()).toContainEqual(expect.stringContaining(NEXT_APPOINTMENT)));
});

test('the session of a chat that was covered hears that the consultant has written', async () => {
  await openChat();
  const current = () => store.getState().currentAppointment.appointment;
  act(() => void store.dispatch({ type: 'set-current-appointment', payload: appointment }));
  await waitFor(() => expect(current()).toMatchObject({ consultantSentMessage: true }));
});

test('a message that failed stays through a visit elsewhere, and is sent once', async () => {
  await service.fail({ method: 'POST', path: posts, status: 500, times: 1 });
  const first = await openChat();
  await first.write('لا تضيع');
  await waitFor(() => expect(first.shown('لا تضيع')).toMatchObject([{ notSent: true }]));
  first.unmount();

  const { result, shown } = await openChat();
  act(() => {
    result.current.sendAgain?.(shown('لا تضيع')[0]!);
    result.current.sendAgain?.(shown('لا تضيع')[0]!);
  });
  await waitFor(() => expect(shown('لا تضيع')).toMatchObject([{ key: expect.any(String) }]));
  const [before, after, ...more] = await posted();
  expect(more).toEqual([]);
  expect((after!.body as { timestamp: number }).timestamp).toBe(
    (before!.body as { timestamp: number }).timestamp,
  );
});

test('a document is uploaded once, however often its message is sent', async () => {
  const { result } = await openChat();
  const documents = () => result.current.messages.filter(({ name }) => name === 'نتيجة.pdf');
  jest.mocked(pickDocument).mockResolvedValueOnce({ kind: 'cancelled' });
  await act(() => result.current.sendFileMessage());
  expect(result.current.messages[0]!.sending).toBeUndefined();

  const file = { uri: 'blob:http://localhost/1', name: 'نتيجة.pdf', mimeType: 'application/pdf', size: 4 };
  jest.mocked(pickDocument).mockResolvedValueOnce({ kind: 'picked', file });
  await service.fail({ method: 'POST', path: posts, status: 500, times: 1 });
  await act(() => result.current.sendFileMessage());
  expect(documents()).toMatchObject([{ uri: file.uri, sending: true }]);
  await waitFor(() => expect(documents()).toMatchObject([{ notSent: true }]));

  act(() => result.current.sendAgain?.(documents()[0]!));
  await waitFor(() => expect(documents()).toMatchObject([{ key: expect.any(String), fileType: 'pdf' }]));
  expect(await service.requests('api/upload/general')).toHaveLength(1);
  await act(() => result.current.getFiles());
  expect(result.current.files[0]).toMatchObject({ name: file.name, uri: documents()[0]!.uri });
});

test('keys that come late open what stands there, and the next visit begins with the newest page', async () => {
  await ensureKeyPair(patientId());
  await service.fail({ path: 'api/consultants/:id/key', status: 500, times: 2 });
  const { result, unmount } = await openChat();
  const texts = () => result.current.messages.filter(({ type, deleted }) => type === 'text' && !deleted);
  expect(texts().some(({ message }) => message)).toBe(false);
  await waitFor(() => expect(texts().every(({ message }) => message)).toBe(true));

  await act(async () => result.current.getPaginatedMessages());
  await waitFor(() => expect(result.current.messages.length).toBeGreaterThan(145));
  unmount();
  const pages = () =>
    queryClient.getQueryData<{ pages: unknown[] }>(appointmentMessagesKey(consultantId(), patientId()))
      ?.pages;
  await waitFor(() => expect(pages()).toHaveLength(1));
});

test('once the consultant has another key, texts are sealed with that one, and the earlier ones still open', async () => {
  const { publicKey } = (await ensureKeyPair(patientId()))!;
  const first = await openChat();
  await first.write('من الهاتف القديم');
  await waitFor(() => expect(first.shown('من الهاتف القديم')).toMatchObject([{ key: expect.any(String) }]));
  first.unmount();

  const newPhone = newKeyPair();
  await service.fail({ path: 'api/consultants/:id/key', status: 200, body: { key: newPhone.publicKey } });
  for (const text of ['بعد التغيير', 'وعند فتح المحادثة مرة أخرى']) {
    const { write, shown, unmount } = await openChat();
    await write(text);
    await waitFor(() => expect(shown(text)).toMatchObject([{ key: expect.any(String) }]));
    expect(shown('من الهاتف القديم')).toHaveLength(1);
    const { body } = (await posted()).at(-1)!;
    const key = sharedSecret(newPhone.privateKey, publicKey);
    expect(decrypt(key, (body as { message: string }).message)).toBe(text);
    unmount();
  }
});

test('a history that is late or can no longer be read takes nothing away from what the database tells', async () => {
  const history = 'api/appointments/chats/recent';
  const key = appointmentMessagesKey(consultantId(), patientId());
  queryClient.removeQueries({ queryKey: key });
  await service.consultant('write', { appointmentId: APPOINTMENT, message: 'أهلًا' });
  await service.fail({ path: history, delayMs: 8000, times: 1 });
  const { result } = await openChat({ atLeast: 20 });
  expect(result.current).toMatchObject({ chatLoading: false, paginatedLoading: true });
  // Marks that are set meanwhile bring messages as well, so their number doesn't tell that the history is there.
  await waitFor(() => expect(result.current.paginatedLoading).toBe(false));
  expect(result.current.messages.length).toBeGreaterThan(90);

  // Refused for good, so that the app doesn't ask again for a while.
  await service.fail({ path: history, status: 403 });
  document.dispatchEvent(new Event('visibilitychange'));
  await waitFor(() => expect(queryClient.getQueryState(key)?.status).toBe('error'));
  expect(result.current.isError).toBe(false);
});

test('deleting the chat takes back what the patient wrote, and nothing else', async () => {
  const { result } = await openChat();
  await act(() => result.current.deleteChat());
  expect(onDeleted).toHaveBeenCalled();
  const messages = Object.values((await service.realtime.get(node())) as Record<string, ChatMessageRecord>);
  const texts = messages.filter(({ type }) => type === 'text');
  const [own, theirs] = [true, false].map((isOwn) =>
    texts.filter(({ from }) => (from === patientId()) === isOwn),
  );
  expect(own!.every(({ deleted, message }) => deleted && message)).toBe(true);
  expect(theirs!.some(({ deleted }) => !deleted)).toBe(true);
});

test('what the patient sees and deletes far back shows so, though the database only tells of the newest', async () => {
  const { result } = await openChat();
  const written = Object.entries((await service.realtime.get(node())) as Record<string, ChatMessageRecord>);
  const [theirs] = written.find(([, { from, type }]) => from !== patientId() && type === 'text')!;
  await service.realtime.set(`${node()}/${theirs}/seen`, false);
  const message = (key: string) => result.current.messages.find((one) => one.key === key);
  while (!result.current.isLastMessages) {
    const { length } = result.current.messages;
    await act(async () => result.current.getPaginatedMessages());
    await waitFor(() => expect(result.current.messages.length).toBeGreaterThan(length));
  }
  await waitFor(() => expect(message(theirs)).toMatchObject({ seen: true }));

  const own = result.current.messages.findLast(
    ({ isMine, type, deleted }) => isMine && type === 'text' && !deleted,
  )!;
  await act(() => result.current.updateMessage(own.key!, { deleted: true }));
  expect(message(own.key!)).toMatchObject({ deleted: true });
  await act(() => result.current.deleteChat());
  expect(
    result.current.messages.filter(({ isMine, type, deleted }) => isMine && type === 'text' && !deleted),
  ).toEqual([]);
});

test('a sign-out ends what is being sent, and nothing is sent that a picker gives only then', async () => {
  await service.fail({ method: 'POST', path: posts, status: 500, delayMs: 1500 });
  const { result, write, unmount } = await openChat();
  await write('وداعًا');
  let choose: (picked: Awaited<ReturnType<typeof pickDocument>>) => void;
  jest.mocked(pickDocument).mockReturnValueOnce(new Promise((resolve) => (choose = resolve)));
  const picking = result.current.sendFileMessage();
  unmount();
  expect(currentSends()).toHaveLength(1);
  const leaving = endSession({ reason: 'signed-out' });
  expect(currentSends()).toEqual([]);
  await leaving;
  const file = { uri: 'blob:late', name: 'report.pdf', mimeType: 'application/pdf' };
  choose!({ kind: 'picked', file });
  await picking;
  expect(currentSends()).toEqual([]);
});
