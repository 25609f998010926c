import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { pickDocument } from '@/platform/files';
import { setValue } from '@/platform/realtime';
import { SERVER_PATH } from '@/server/client';
import { renderAccessor, signedInService } from '@/server/testing';
import { useTicketChatMessages } from './use-ticket-chat-messages';

jest.mock('@/platform/files', () => ({
  ...jest.requireActual<object>('@/platform/files'),
  pickDocument: jest.fn(),
  toFormPart: async ({ name }: { name: string }) => new File(['%PDF'], name, { type: 'application/pdf' }),
}));
jest.mock('@/platform/realtime', () => {
  const real = jest.requireActual<object>('@/platform/realtime');
  return { ...real, setValue: jest.fn((real as { setValue: () => Promise<void> }).setValue) };
});

const service = signedInService();

async function openChat() {
  const { ticketId } = await service.consultant('askAboutTicket', { message: 'ما اسم جهة عملك؟' });
  const chat = renderAccessor(() => useTicketChatMessages({ ticketId: ticketId! }));
  const shown = (text: string) => chat.result.current.messages.filter(({ message }) => message === text);
  await waitFor(() => expect(shown('ما اسم جهة عملك؟')).toHaveLength(1));
  return {
    chat: chat.result,
    ticketId: ticketId!,
    shown,
    stored: async () =>
      Object.values((await service.realtime.get(`tickets/${ticketId}/messages`)) as Record<string, object>),
    told: async () => (await service.requests('api/tickets/:id/notification')).length,
  };
}

test('patient and staff write to each other, in the form that the staff’s tools read', async () => {
  const { chat, ticketId, shown, stored, told } = await openChat();
  expect(shown('ما اسم جهة عملك؟')).toMatchObject([{ isMine: false, isAdmin: true }]);

  await act(() => chat.current.sendTextMessage(' نخلة '));
  await waitFor(() => expect(shown(' نخلة ')).toMatchObject([{ isMine: true, key: expect.any(String) }]));
  const { id, name } = store.getState().auth.user!.user;
  const own = { from: id, senderName: name, samePreviousSender: false };
  const timestamp = expect.stringMatching(/^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/);
  expect((await stored()).at(-1)).toEqual({ ...own, type: 'text', message: ' نخلة ', timestamp });
  await waitFor(async () => expect(await told()).toBe(1));

  jest
    .mocked(pickDocument)
    .mockResolvedValue({ kind: 'picked', file: { uri: 'file://letter', name: 'letter.pdf' } as never });
  await act(() => chat.current.sendFileMessage());
  await waitFor(async () => expect(await told()).toBe(2));
  const uri = expect.stringContaining(`${SERVER_PATH}assets/`);
  expect((await stored()).at(-1)).toEqual({ ...own, type: 'file', name: 'letter.pdf', uri, timestamp });

  await service.consultant('answerTicket', { ticketId, message: 'شكرًا' });
  await waitFor(() => expect(chat.current.messages[0]).toMatchObject({ message: 'شكرًا', isAdmin: true }));
  // The patient has it before their eyes.
  await waitFor(async () => expect(await service.requests('api/tickets/:id/reset')).toHaveLength(1));
});

test('a message that the server refuses is never shown as sent, and arrives once when it is sent again', async () => {
  const { chat, shown, stored, told } = await openChat();
  const before = (await stored()).length;
  const write = jest.mocked(setValue).getMockImplementation()!;
  // The database reports the message until the refusal comes.
  jest.mocked(setValue).mockImplementation((path, value) => write(path, { ...Object(value), isAdmin: true }));
  await act(() => chat.current.sendTextMessage('نخلة'));
  expect(shown('نخلة')).toMatchObject([{ sending: true }]);
  await waitFor(() => expect(shown('نخلة')).toMatchObject([{ notSent: true }]));
  await act(() => chat.current.reload());
  expect(shown('نخلة')).toMatchObject([{ notSent: true }]);
  expect([(await stored()).length - before, await told()]).toEqual([0, 0]);

  jest.mocked(setValue).mockImplementation(write);
  act(() => chat.current.sendAgain!(shown('نخلة')[0]!));
  await waitFor(() => expect(shown('نخلة')).toMatchObject([{ key: expect.any(String) }]));
  expect((await stored()).length - before).toBe(1);
});

test('the time is written on a clock of 24 hours, and only messages of people are shown', async () => {
  const { chat, ticketId } = await openChat();
  const count = chat.current.messages.length;
  const node = `tickets/${ticketId}/messages`;
  const noon = new Date(2026, 2, 14, 15, 5);
  await service.realtime.set(`${node}/zz1`, { type: 'voice', from: 'staff', timestamp: noon.toISOString() });
  await service.realtime.set(`${node}/zz2`, {
    type: 'text',
    message: 'أهلًا',
    from: 'staff',
    timestamp: noon.toISOString(),
  });
  await waitFor(() => expect(chat.current.messages[0]).toMatchObject({ message: 'أهلًا' }));
  expect(chat.current.messages[0]!.timeLabel).toBe('03/14 15:05 م');
  expect(chat.current.messages).toHaveLength(count + 1);
});
