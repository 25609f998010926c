import { act, fireEvent, screen } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { renderInChat } from '../testing';
import { eventStart } from './EventChatInput';
import { JoinComponent } from './JoinComponent';

const join = () => act(async () => void fireEvent.click(screen.getByText('Join now')));
const open = (isFired = false) =>
  renderInChat(<JoinComponent />, {
    status: 'STARTED',
    isFired,
    eventId: 'e1',
    eventQuery: {} as never,
  });

afterEach(() => {
  store.dispatch({ type: 'clear-event-meeting' });
  store.dispatch({ type: 'clear-call-appointment' });
});

test.each([
  ['another meeting', { type: 'set-event-id', payload: 'e2', eventName: null }],
  [
    'a call of the support team',
    { type: 'set-call-appointment', payload: null, isFromAdmin: true, callType: 'audio' },
  ],
] as const)('%s has to be left before this meeting opens', async (_, held) => {
  store.dispatch(held);
  open();
  await join();
  expect(screen.queryByText('the meeting')).toBeNull();
  await act(async () => void fireEvent.click(screen.getByText('Leave the call')));
  await join();
  expect(screen.getByText('the meeting')).toBeTruthy();
});

test('the meeting that the patient is in already opens at once, and nobody joins who was removed', async () => {
  store.dispatch({ type: 'set-event-id', payload: 'e1', eventName: null });
  open(true).unmount();
  expect(screen.queryByText('Join now')).toBeNull();
  open();
  await join();
  expect(screen.getByText('the meeting')).toBeTruthy();
});

test.each([
  ['en', '19:05', '2026-01-04 07:05 PM'],
  ['ar', '19:05', '2026-01-04 07:05 م'],
  ['en', '', ''],
] as const)(
  'the start in "%s" is the clock time that the event gives: %s',
  (language, startTime, expected) => {
    strings.setLanguage(language);
    const start = { startDate: '2026-01-04', endDate: '' };
    expect(eventStart({ eventDate: start, eventTime: { startTime, endTime: '' } })).toBe(expected);
  },
);
