import { act, fireEvent, render, screen } from '@testing-library/react';
import {
  cancel,
  configureNotices,
  deleteToken,
  getLaunchMessage,
  getToken,
  listDelivered,
  NoticesHost,
  onForegroundMessage,
  onMessageOpened,
  onPressed,
  removeDelivered,
  schedule,
  showNow,
} from '.';

class FakeEventSource {
  static opened: FakeEventSource[] = [];
  onmessage?: (event: { data: string }) => void;
  close = jest.fn();
  constructor(readonly url: string) {
    FakeEventSource.opened.push(this);
  }
}

const message = {
  messageId: 'm1',
  data: { action: 'new_message_to_patient' },
  notification: { title: 'رسالة جديدة', body: 'كيف حالك اليوم؟' },
};
const arrive = () => act(() => FakeEventSource.opened[0]!.onmessage!({ data: JSON.stringify(message) }));

const lookAway = (hidden: boolean) =>
  Object.defineProperty(document, 'hidden', { configurable: true, value: hidden });

beforeAll(() => {
  Object.assign(globalThis, { EventSource: FakeEventSource });
  configureNotices({ pushSource: 'http://service/local/pushes' });
});

beforeEach(async () => {
  jest.useFakeTimers();
  lookAway(false);
  await removeDelivered();
  await deleteToken();
  FakeEventSource.opened = [];
  render(<NoticesHost />);
});
afterEach(() => jest.useRealTimers());

test('a push in front goes to the app, one behind becomes a notice that opens it when pressed', async () => {
  const token = await getToken();
  expect(await getToken()).toBe(token);
  expect(FakeEventSource.opened.map(({ url }) => url)).toEqual([
    `http://service/local/pushes?token=${token}`,
  ]);
  const inFront = jest.fn();
  const opened = jest.fn();
  const stop = [onForegroundMessage(inFront), onMessageOpened(opened)];

  arrive();
  expect(inFront).toHaveBeenCalledWith(message);
  expect(screen.queryByRole('button')).toBeNull();

  lookAway(true);
  arrive();
  expect(inFront).toHaveBeenCalledTimes(1);
  lookAway(false);
  fireEvent.click(screen.getByRole('button', { name: 'رسالة جديدة. كيف حالك اليوم؟' }));
  expect(opened.mock.calls).toEqual([[message]]);
  expect(await listDelivered()).toEqual([]);
  stop.forEach((end) => end());
});

test('a notice replaces the one with its id, leaves the screen by itself, and stays in the list until it is closed', async () => {
  await act(() => showNow({ id: 7, title: 'One', body: '' }));
  await act(() => showNow({ id: 7, title: 'Two', body: '', data: { chat: 'a' } }));
  expect(screen.queryByText('One')).toBeNull();
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.queryByText('Two')).toBeNull();
  expect(await listDelivered()).toEqual([{ id: '7', title: 'Two', body: '', data: { chat: 'a' } }]);

  await act(() => showNow({ id: 7, title: 'Three', body: '' }));
  fireEvent.click(screen.getByRole('button', { name: 'Close notification' }));
  expect(await listDelivered()).toEqual([]);
});

test('the messages of a chat share a card, and a burst of notices ends with its last one', async () => {
  const say = (title: string, data?: object) => act(() => showNow({ title, body: '', data: { ...data } }));
  const cards = () => screen.queryAllByRole('button', { name: /^\d$/ }).map((card) => card.textContent);
  const message = (consultant: string) => ({ action: 'new_message_to_patient', consultant });
  for (const title of ['1', '2', '3']) await say(title, message('c1'));
  await say('4', message('c2'));
  expect(cards()).toEqual(['4', '3']);
  for (const title of ['5', '6', '7', '8']) await say(title);
  expect(cards()).toEqual(['8', '7', '6']);
  act(() => jest.advanceTimersByTime(8000));
  expect(cards()).toEqual([]);
  expect(await listDelivered()).toHaveLength(8);
});

test('a deleted token gets no more pushes, and the next one is new', async () => {
  const token = await getToken();
  await deleteToken();
  expect(FakeEventSource.opened.at(-1)!.close).toHaveBeenCalledTimes(1);
  expect(await getToken()).not.toBe(token);
  expect(FakeEventSource.opened.at(-1)!.url).toContain(await getToken());
});

test('a scheduled notice comes at its time unless it was cancelled, and reports its press', async () => {
  const pressed = jest.fn();
  const stop = onPressed(pressed);
  const soon = new Date(Date.now() + 5000);
  await schedule({ id: 'mood', title: 'كيف تشعر؟', body: '', data: { kind: 'mood' }, date: soon });
  await schedule({ id: 'test', title: 'Cancelled', body: '', date: soon });
  await schedule({ id: 'past', title: 'Past', body: '', date: new Date(Date.now() - 1) });
  await cancel('test');
  act(() => jest.advanceTimersByTime(4999));
  expect(await listDelivered()).toEqual([]);
  act(() => jest.advanceTimersByTime(1));
  expect((await listDelivered()).map(({ id }) => id)).toEqual(['mood']);
  fireEvent.click(screen.getByRole('button', { name: 'كيف تشعر؟' }));
  expect(pressed).toHaveBeenCalledWith(expect.objectContaining({ id: 'mood', data: { kind: 'mood' } }));
  stop();
});

test('only the first call gets the message that started the page', async () => {
  history.replaceState(null, '', `/?launch=${encodeURIComponent(JSON.stringify(message))}&lang=ar`);
  expect(await getLaunchMessage()).toEqual(message);
  expect(await getLaunchMessage()).toBeNull();
  expect(location.search).toBe('?lang=ar');
});
