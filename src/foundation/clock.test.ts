import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { useClock, useNow } from './clock';

const DAY = 86_400_000;

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 2, 10, 22) }));
afterEach(() => jest.useRealTimers());

test('a screen that shows the time follows it, and only what changes is drawn', () => {
  const draw = jest.fn();
  const { result } = renderHook(() => {
    draw();
    return useClock((now) => new Date(now).getUTCDate());
  });
  act(() => jest.advanceTimersByTime(DAY / 24));
  expect([result.current, draw.mock.calls.length]).toEqual([10, 1]);
  act(() => jest.advanceTimersByTime(DAY / 24));
  expect([result.current, draw.mock.calls.length]).toEqual([11, 2]);
});

test('a phone that has slept is right as soon as the app is in front', () => {
  const front = jest.spyOn(AppState, 'addEventListener');
  const { result } = renderHook(useNow);
  const before = result.current;
  jest.setSystemTime(Date.now() + DAY);
  act(() => front.mock.calls[0]![1]('active'));
  expect(result.current - before).toBe(DAY);
});
