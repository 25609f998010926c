import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { type Conversation, ConversationProvider } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage, type ChosenMessage } from '@/shared/conversation/message';
import { renderIn } from '@/ui-kit/testing';
import { OptionsModal } from './OptionsModal';

const item = { type: 'text', message: 'Hello', isMine: true, rowKey: 'own-1' } as ChatDisplayMessage;
const updateMessage = jest.fn(async () => {});
const forgetMessage = jest.fn();

/** A chat in which one message was held before it got what `stored` says. */
function Chat({ held, now }: { held: ChatDisplayMessage; now: ChatDisplayMessage }) {
  const [tempMessage, setTempMessage] = useState<ChosenMessage | null>(null);
  const chat = { tempMessage, setTempMessage, updateMessage, forgetMessage, images: [], messages: [now] };
  return (
    <ConversationProvider chat={{ ...chat, setShowErrorModalMessage } as unknown as Conversation}>
      <button onClick={() => setTempMessage(held)}>hold</button>
      <OptionsModal />
    </ConversationProvider>
  );
}
const setShowErrorModalMessage = jest.fn();

const press = (text: string) => {
  fireEvent.click(screen.getByText(text));
  act(() => jest.advanceTimersByTime(1000));
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a patient who says no is asked from the beginning the next time', () => {
  renderIn('en', <Chat held={item} now={item} />);
  press('hold');
  press('Delete');
  press('No');
  press('hold');
  expect(screen.getByText('Copy')).toBeTruthy();
});

test.each([
  ['was stored after it was held', { key: 'k1' }, ['k1', undefined, undefined]],
  ['has failed', { notSent: true }, [undefined, 'own-1', undefined]],
  ['has no record yet', {}, [undefined, undefined, expect.stringMatching(/couldn’t be deleted/)]],
])('deleting a message that %s', (_, now, [stored, forgotten, told]) => {
  renderIn('en', <Chat held={item} now={{ ...item, ...now }} />);
  press('hold');
  press('Delete');
  press('Yes');
  expect((updateMessage.mock.lastCall as unknown[] | undefined)?.[0]).toBe(stored);
  expect(forgetMessage.mock.lastCall?.[0]).toBe(forgotten);
  expect(setShowErrorModalMessage.mock.lastCall?.[0]).toEqual(told);
});

test('a message that was taken back meanwhile can’t be copied any more', () => {
  renderIn('en', <Chat held={item} now={{ ...item, deleted: true }} />);
  press('hold');
  expect(screen.queryByText('Copy')).toBeNull();
});
