import { act, fireEvent, screen } from '@testing-library/react';
import { renderInChat } from '../testing';
import { ChatTextInput } from '../MessageInput';

jest.mock('@/platform/device', () => ({ ...jest.requireActual<object>('@/platform/device'), isIos: true }));

const field = () => screen.getByLabelText<HTMLTextAreaElement>('Write a message');
const write = (text: string) => fireEvent.change(field(), { target: { value: text } });
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a text goes out as an iPhone corrects it at the press, and a late correction doesn’t come back', () => {
  jest.useFakeTimers();
  const sendTextMessage = jest.fn(async () => {});
  renderInChat(<ChatTextInput updateTyping={() => {}} />, { chatId: 'group', sendTextMessage });
  write('see you tomorow');
  fireEvent.click(screen.getByLabelText('Send'));
  fireEvent.click(screen.getByLabelText('Send'));
  wait(20);
  write('see you tomorrow');
  wait(80);
  expect(sendTextMessage.mock.calls).toEqual([['see you tomorrow']]);
  write('see you tomorrow!');
  expect(field().value).toBe('');
  for (const typed of ['O', 'On', 'One']) write(typed);
  expect(field().value).toBe('One');
  wait(250);
  write('One more');
  expect(field().value).toBe('One more');
  jest.useRealTimers();
});
