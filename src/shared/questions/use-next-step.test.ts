import { act, renderHook } from '@testing-library/react';
import { useNextStep } from './use-next-step';

test('several taps lead on once, and the last one decides whether', () => {
  jest.useFakeTimers();
  const goOn = jest.fn();
  const { result } = renderHook(() => useNextStep(goOn));
  const tap = (leads: boolean) => {
    act(() => (leads ? result.current.plan() : result.current.cancel()));
    act(() => jest.advanceTimersByTime(300));
  };
  [true, true, true, false].forEach(tap);
  act(() => jest.advanceTimersByTime(1000));
  expect(goOn).not.toHaveBeenCalled();
  [true, true].forEach(tap);
  act(() => jest.advanceTimersByTime(1000));
  expect(goOn).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
