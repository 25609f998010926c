import { keepUnsaved } from '@/foundation/unsaved';
import { currentSends, send, sendAgain, setChannel } from './outbox';

jest.mock('@/foundation/unsaved', () => ({
  // The page was loaded again before the server had answered.
  leftUnsaved: () => [{ rowKey: 'own-1', chatId: 'chat', message: { type: 'text' }, state: 'sending' }],
  keepUnsaved: jest.fn(),
}));

const kept = () => jest.mocked(keepUnsaved).mock.lastCall?.[1];

test('a text outlives a reload that came before it was sent', async () => {
  const post = jest.fn(async () => {});
  setChannel('chat', { post, isStored: async () => false });
  const [left] = currentSends();
  expect(left).toMatchObject({ state: 'failed' });
  // Files of a browser end with its page.
  send('chat', { type: 'voice', from: 'me' }, { uri: 'blob:1', name: 'a.m4a', mimeType: 'audio/mp4' });
  expect(kept()).toEqual([left]);
  const leaving = new Event('beforeunload', { cancelable: true });
  window.dispatchEvent(leaving);
  expect(leaving.defaultPrevented).toBe(true);
  sendAgain(left!);
  await new Promise((done) => setTimeout(done));
  expect(post).toHaveBeenCalledWith({ type: 'text' }, expect.anything());
  expect(kept()).toEqual([]);
});
