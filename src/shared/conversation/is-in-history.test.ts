import { readMessage } from '@/server/chat';
import { type MessagePlace } from '@/server/query';
import { isInHistory } from './use-conversation-data';

const HOUR = 3_600_000;

/** One message every ten minutes, so 100 of them reach back for more than 16 hours. */
const times = Array.from({ length: 300 }, (_, at) => 1000 * HOUR - (at * HOUR) / 6);
const messages = times.map((timestamp, at) => readMessage({ from: 'me', timestamp }, `k${999 - at}`));

const loadPage = jest.fn(async ({ limit, key }: MessagePlace) => {
  const from = key ? messages.findIndex((message) => message.key === key) : 0;
  const reply = messages.slice(from, from + limit);
  return { messages: reply.filter((message) => message.key !== key), messagesCount: reply.length, limit };
});

test.each([
  ['is among the newest', times[3]!, true, 1],
  ['lies further back', times[150]!, true, 2],
  ['never arrived', times[3]! + 1, false, 1],
  ['never arrived, long ago', times[299]! - 1, false, 4],
])('a message that %s', async (_where, timestamp, isStored, pages) => {
  loadPage.mockClear();
  expect(await isInHistory(loadPage, { type: 'text', from: 'me', timestamp })).toBe(isStored);
  expect(loadPage).toHaveBeenCalledTimes(pages);
});
