import { act, waitFor } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { closeRealtime, configureRealtime } from '@/platform/realtime';
import { signOutOfFirebase } from '@/server/realtime';
import { renderAccessor, signedInService } from '@/server/testing';
import { useEventChatMessages } from './use-event-chat-messages';

/** Meets right now. */
const mockGroup = '231c697102f70e29252499ef';

jest.mock('@/platform/realtime/load-client', () => ({
  loadClient: async () => jest.requireActual('@/platform/realtime/client'),
}));
jest.mock('@/foundation/navigation/hooks', () => ({
  useRouteParams: () => ({ eventId: mockGroup, initialStatus: 'PENDING' }),
}));

const service = signedInService();
const global = globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean };

beforeAll(() =>
  configureRealtime({ databaseUrl: envConfig.REALTIME_DATABASE_URL, apiKey: '', emulator: true }),
);
beforeEach(() => {
  // The database speaks whenever it likes.
  global.IS_REACT_ACT_ENVIRONMENT = false;
});
afterEach(signOutOfFirebase);
afterAll(closeRealtime);

test('a group reads plain texts, and somebody who was removed keeps what was there', async () => {
  const { result } = renderAccessor(useEventChatMessages);
  const shown = (text: string) => result.current.messages.filter(({ message }) => message === text);
  await waitFor(() => expect(result.current).toMatchObject({ status: 'STARTED', chatLoading: false }));

  await act(() => result.current.sendTextMessage('مرحبًا جميعًا'));
  await waitFor(() =>
    expect(shown('مرحبًا جميعًا')).toMatchObject([{ key: expect.any(String), isMine: true }]),
  );
  await service.consultant('writeInGroup', { eventId: mockGroup, message: 'أهلًا بك' });
  await waitFor(() =>
    expect(shown('أهلًا بك')).toMatchObject([{ senderName: expect.any(String), isMine: false }]),
  );

  await service.consultant('removeFromGroup', { eventId: mockGroup });
  await act(() => result.current.sendTextMessage('هل تسمعونني؟'));
  await waitFor(() => expect(shown('هل تسمعونني؟')).toMatchObject([{ notSent: true }]));
  expect(shown('أهلًا بك')).toHaveLength(1);
});
