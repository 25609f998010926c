import { act, waitFor } from '@testing-library/react';
import { renderAccessor, signedInService } from '@/server/testing';
import { useEventChatMessages } from './use-event-chat-messages';

/** Meets right now. */
const mockGroup = '231c697102f70e29252499ef';

jest.mock('@/foundation/navigation/hooks', () => ({
  useRouteParams: () => ({ eventId: mockGroup, initialStatus: 'PENDING' }),
}));

const service = signedInService();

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
