import { act, renderHook, waitFor } from '@testing-library/react';
import { type MessagePlace, queryClient, useMessagePages } from '.';

afterEach(() => queryClient.clear());

type Message = { key: string | null };

/** A history with this many messages. As on the server, each reply begins with the message named. */
function historyOf(length: number) {
  const newestFirst = Array.from({ length }, (_, at): Message => ({ key: `m${length - at}` }));
  return jest.fn(async ({ limit, key }: MessagePlace) => {
    const from = key ? newestFirst.findIndex((message) => message.key === key) : 0;
    const reply = newestFirst.slice(from, from + limit);
    return { messages: reply.filter((message) => message.key !== key), messagesCount: reply.length, limit };
  });
}

const keyOfMessage = ({ key }: Message) => key;

test.each([
  [99, [{ limit: 100 }]],
  [100, [{ limit: 100 }, { limit: 50, key: 'm1' }]],
  [160, [{ limit: 100 }, { limit: 50, key: 'm61' }, { limit: 50, key: 'm12' }]],
])('a history of %i messages comes whole, each message once', async (length, asked) => {
  const loadPage = historyOf(length);
  const { result } = renderHook(() => useMessagePages({ queryKey: ['chat'], loadPage, shape: keyOfMessage }));
  await waitFor(() => expect(result.current.data).toBeDefined());
  while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
  expect(new Set(result.current.data).size).toBe(length);
  expect(result.current.data).toHaveLength(length);
  expect(result.current.isWhole).toBe(true);
  expect(loadPage.mock.calls.map(([place]) => place)).toEqual(asked);
});

test('a page that ends with a message without a key is the last one, since the next would be the newest again', async () => {
  const loadPage = async () => ({ messages: [{ key: null }], messagesCount: 100, limit: 100 });
  const { result } = renderHook(() => useMessagePages({ queryKey: ['chat'], loadPage, shape: keyOfMessage }));
  await waitFor(() => expect(result.current.isWhole).toBe(true));
});
