import { CallContext } from '@/calls/call-context';
import { act, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { type CallValues } from '../call-context';
import { CallTimer } from './InfoComponent';

jest.mock('@/platform/call-engine', () => ({ callEngine: jest.requireActual('@/calls/testing').fakeEngine }));

const line = (call: Partial<CallValues>) => (
  <CallContext.Provider value={call as CallValues}>
    <CallTimer />
  </CallContext.Provider>
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the time runs from the first second on, goes on while the consultant is away, and isn’t slowed by sleep', () => {
  const callStartTime = Date.now();
  const consultantUid = { uid: 111, isOffline: false, hasAudio: true };
  const call = { callStartTime, consultantUid };
  const { rerender } = renderIn('en', line(call));
  expect(screen.getByText('Waiting for your specialist')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('00:01')).toBeTruthy();

  rerender(line({ ...call, consultantUid: { ...consultantUid, isOffline: true } }));
  expect(screen.getByText('Waiting for your specialist')).toBeTruthy();
  jest.setSystemTime(callStartTime + 3_600_000);
  act(() => jest.advanceTimersByTime(1000));
  rerender(line(call));
  expect(screen.getByText('01:00:01')).toBeTruthy();

  rerender(line({ ...call, consultantUid: { ...consultantUid, hasAudio: false } }));
  expect(screen.getByText('Your specialist’s microphone is off')).toBeTruthy();
});
