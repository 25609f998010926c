import { renderHook } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { say } from '@/platform/aloud';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { useSpokenNews } from './use-spoken-news.native';

jest.mock('@/platform/aloud', () => ({ say: jest.fn() }));
let mockChat = {};
jest.mock('@/shared/conversation/conversation', () => ({
  ...jest.requireActual<object>('@/shared/conversation/conversation'),
  useConversation: () => mockChat,
}));

const message = (key: string | undefined, text: string, more = {}) =>
  ({ key, rowKey: key ?? text, type: 'text', message: text, ...more }) as ChatDisplayMessage;

test('what others write is said once, with their names; not what was there, nor the patient’s own texts', () => {
  strings.setLanguage('en');
  jest.useFakeTimers();
  const older = [message('k2', 'Hello'), message('k1', 'Earlier')];
  mockChat = { isUpToDate: false, chatLoading: false };
  const { rerender } = renderHook((messages: ChatDisplayMessage[]) => useSpokenNews(messages, 'Dr. Sara'), {
    initialProps: older.slice(1),
  });
  const said = (within = 0) => {
    jest.advanceTimersByTime(within);
    return jest.mocked(say).mock.calls.splice(0).flat();
  };
  rerender(older);
  mockChat = { isUpToDate: true, chatLoading: true };
  rerender([]);
  mockChat = { isUpToDate: true, chatLoading: false };
  rerender(older);
  expect(said()).toEqual([]);

  const own = message(undefined, 'Good', { isMine: true, sending: true });
  const news = [message('k5', '', { type: 'voice' }), message('k4', 'And you?', { senderName: 'Omar' })];
  rerender([own, ...news, message('k3', 'Mine', { isMine: true }), ...older]);
  expect(said()).toEqual(['Omar: And you?. Dr. Sara: A new voice note']);
  // An older page, and the stored record of what the patient has sent.
  rerender([message('k6', 'Good', { isMine: true }), ...news, ...older, message('k0', 'First')]);
  expect(said(5000)).toEqual([]);

  // Many write at once.
  const many = ['k8', 'k9', 'ka', 'kb', 'kc', 'kd'].map((key) => message(key, key, { senderName: 'Omar' }));
  for (const count of [1, 2, 3, 4, 5, 6]) {
    rerender([...many.slice(0, count).toReversed(), ...news, ...older]);
    jest.advanceTimersByTime(500);
  }
  expect(said()).toEqual(['Omar: k8']);
  expect(said(5000)).toEqual(['Omar: kb. Omar: kc. Omar: kd']);
  jest.useRealTimers();
});
