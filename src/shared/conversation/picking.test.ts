import { navigate } from '@/foundation/navigation';
import { giveUnsavedBack } from '@/foundation/unsaved';
import { returnToPicking, whilePicking } from './picking';

jest.mock('@/platform/device', () => ({ isPhoneApp: true }));
jest.mock('@/foundation/navigation', () => ({ navigate: jest.fn() }));

const chat = { name: 'chat-screen', params: { appointmentId: 'a' } } as const;

test('an app that was ended while a document was chosen comes back to its chat, once and soon', async () => {
  jest.useFakeTimers();
  const restart = () => {
    jest.mocked(navigate).mockClear();
    giveUnsavedBack();
    returnToPicking();
    return jest.mocked(navigate).mock.calls;
  };
  expect(await whilePicking(chat, async () => 'a document')).toBe('a document');
  await expect(whilePicking(chat, () => Promise.reject(new Error()))).rejects.toThrow();
  expect(restart()).toEqual([]);

  void whilePicking(chat, () => new Promise(() => {}));
  expect(restart()).toEqual([[chat.name, chat.params]]);
  expect(restart()).toEqual([]);

  void whilePicking(chat, () => new Promise(() => {}));
  jest.advanceTimersByTime(3_600_000);
  expect(restart()).toEqual([]);
  jest.useRealTimers();
});
