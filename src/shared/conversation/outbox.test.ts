import { keepUnsaved } from '@/foundation/unsaved';
import { currentSends, send, sendAgain, setChannel } from './outbox';

jest.mock('@/foundation/unsaved', () => ({
  ...jest.requireActual<object>('@/foundation/unsaved'),
  // The page was loaded again before the server had answered.
  leftUnsaved: (name: string) =>
    name === 'unsent messages'
      ? [{ rowKey: 'own-1', chatId: 'chat', message: { type: 'text' }, state: 'sending' }]
      : undefined,
  keepUnsaved: jest.fn(),
}));

const kept = () => jest.mocked(keepUnsaved).mock.lastCall?.[1];

const isAsked = () => {
  const leaving = new Event('beforeunload', { cancelable: true });
  window.dispatchEvent(leaving);
  return leaving.defaultPrevented;
};

test('a text survives a reload that came before it was sent, and the page can’t be closed without a question', async () => {
  const post = jest.fn(async () => {});
  setChannel('chat', { post, isStored: async () => false });
  const [left] = currentSends();
  expect(left).toMatchObject({ state: 'failed' });
  expect(isAsked()).toBe(true);
  // In a browser, files end with their page.
  send('chat', { type: 'voice', from: 'me' }, { uri: 'blob:1', name: 'a.m4a', mimeType: 'audio/mp4' });
  expect(kept()).toEqual([left]);
  sendAgain(left!);
  await new Promise((done) => setTimeout(done));
  expect(post).toHaveBeenCalledWith({ type: 'text' }, expect.anything());
  expect(kept()).toEqual([]);
});
