import {
  closeRealtime,
  configureRealtime,
  readOnce,
  setValue,
  signInWithCustomToken,
} from '@/platform/realtime';
import { localService } from '../testing';
import { newToken } from '../tokens';
import { visitor } from './visitor';

jest.mock('@/platform/realtime/load-client', () => ({
  loadClient: async () => jest.requireActual('@/platform/realtime/client'),
}));

const service = localService();
beforeEach(() => service.reset());

test('the messages of a ticket are only for its patient, who can add some but never write as the staff', async () => {
  const client = await visitor(service);
  const { ticketId } = await service.consultant('askAboutTicket', { message: 'first' });
  const node = `tickets/${ticketId}/messages`;
  const [theirs] = Object.keys((await service.realtime.get(node)) as object);
  const message = { type: 'text', message: 'hello', from: client.id };

  configureRealtime({ databaseUrl: service.url, apiKey: '', emulator: true });
  const denied = { code: 'database/permission-denied' };
  await signInWithCustomToken(newToken((await service.session('member')).user.id));
  await expect(readOnce(node)).rejects.toMatchObject(denied);
  await signInWithCustomToken(newToken(client.id));
  // A message is sent again if its answer got lost.
  for (let time = 0; time < 2; time += 1) await setValue(`${node}/zz1`, message);
  for (const [key, written] of [
    ['zz1', { ...message, message: 'other' }],
    ['zz1', null],
    ['zz2', { ...message, isAdmin: true }],
    ['zz2', { ...message, from: 'staff' }],
    [theirs, message],
  ] as const) {
    await expect(setValue(`${node}/${key}`, written)).rejects.toMatchObject(denied);
  }
  expect(Object.keys((await service.realtime.get(node)) as object).at(-1)).toBe('zz1');
  await closeRealtime();

  const unread = async () => {
    const { data } = await client.get<{ data: { totalAdminMessages: number }[] }>('v2.0/api/tickets');
    return data.data[0]!.totalAdminMessages;
  };
  expect(await unread()).toBe(2);
  await client.patch(`api/tickets/${ticketId}/reset`);
  expect(await unread()).toBe(0);
});
