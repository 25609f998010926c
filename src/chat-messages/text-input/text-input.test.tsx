import { act, fireEvent, screen } from '@testing-library/react';
import { renderInChat } from '../testing';
import { ChatTextInput, makeTypingFlag } from '../MessageInput';
const sendTextMessage = jest.fn(async () => {});
const field = () => screen.getByLabelText<HTMLTextAreaElement>('Write a message');
const write = (text: string) => fireEvent.change(field(), { target: { value: text } });
const send = () => fireEvent.click(screen.getByLabelText('Send'));

const open = (chatId = 'group') =>
  renderInChat(<ChatTextInput setType={() => {}} updateTyping={() => {}} />, { chatId, sendTextMessage });

beforeEach(() => {
  jest.useFakeTimers();
  sendTextMessage.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a text goes once, as it was written; blanks never do', () => {
  open();
  write('   ');
  expect(field().value).toBe('');
  send();
  write(' at 10:30 ');
  send();
  send();
  expect(sendTextMessage.mock.calls).toEqual([[' at 10:30 ']]);
});

test('only a late echo of the text just sent is dropped', () => {
  open();
  write('Good morning');
  send();
  write('Good morning');
  expect(field().value).toBe('');
  write('How are you');
  expect(field().value).toBe('How are you');
  act(() => jest.advanceTimersByTime(1000));
  write('Good morning');
  expect(field().value).toBe('Good morning');
});

test.each(['call 0501234567', '050 123 4567', 'in 12345', '2026/03/05', 'me@example.com'])(
  '"%s" is refused, and comes back once the patient has read why',
  (text) => {
    open(text);
    write(text);
    send();
    expect(field().value).toBe('');
    act(() => jest.advanceTimersByTime(400));
    fireEvent.click(screen.getByText(/can’t be shared here/));
    expect(field().value).toBe(text);
    expect(sendTextMessage).not.toHaveBeenCalled();
  },
);

test('a text that was begun waits in its own chat, a refused one too', () => {
  const first = open('one');
  write('half a sen');
  first.unmount();
  const second = open('two');
  expect(field().value).toBe('');
  write('me@example.com');
  send();
  second.unmount();
  open('two').unmount();
  open('two');
  expect(field().value).toBe('me@example.com');
});

test('typing is told at the start of each burst, and its end after a second, when all is deleted and at the end', () => {
  const tell = jest.fn();
  const flag = makeTypingFlag(tell);
  const told = () => tell.mock.calls.splice(0).flat();
  expect(told()).toEqual([false]);
  flag.follow('H');
  jest.advanceTimersByTime(900);
  flag.follow('He');
  jest.advanceTimersByTime(900);
  expect(told()).toEqual([true]);
  jest.advanceTimersByTime(100);
  expect(told()).toEqual([false]);
  flag.follow('Hel');
  flag.follow('');
  expect(told()).toEqual([true, false]);
  flag.follow('H');
  flag.end();
  flag.end();
  expect(told()).toEqual([true, false]);
});
