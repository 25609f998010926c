import { act, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { ScrollingHeader } from './ScrollingHeader';
import { useRefreshRequest } from './use-refresh-request';

test('each pull asks the content once, the second one too', () => {
  jest.useFakeTimers();
  const setRefetch = jest.fn();
  const onRefetch = jest.fn();
  const { result } = renderHook(() => useRefreshRequest({ setRefetch, onRefetch }));
  for (let pull = 0; pull < 2; pull++) {
    act(() => result.current?.());
    act(() => void jest.runAllTimers());
  }
  expect(setRefetch.mock.calls.flat()).toEqual([true, false, true, false]);
  expect(onRefetch).toHaveBeenCalledTimes(2);
  expect(renderHook(() => useRefreshRequest({})).result.current).toBeUndefined();
});

test('the panel leaves scrolling to its content, which stays still while the panel is down', () => {
  const range = { dragRangeBottom: 700, dragRangeTop: 840 };
  renderIn(
    'en',
    <ScrollingHeader
      {...range}
      NonScrollComponent={({ dragHandler, animatedValue, animatedValueRef }) => (
        <Text>{[dragHandler.scrollEnabled, animatedValue.get(), animatedValueRef].join()}</Text>
      )}
    />,
  );
  expect(screen.getByText('false,0,630')).toBeTruthy();
});
