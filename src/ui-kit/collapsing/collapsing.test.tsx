import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { ScrollingHeader, type ScrollingHeaderProps } from './ScrollingHeader';
import { useRefreshRequest } from './ScrollableContainer';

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

test('the content of a panel scrolls once the panel is up, which also works without a finger', () => {
  const range = { dragRangeBottom: 700, dragRangeTop: 840 };
  const Content: ScrollingHeaderProps['NonScrollComponent'] = ({ dragHandler, animatedValueRef }) => (
    <Text>{`${animatedValueRef} ${dragHandler.scrollEnabled ? 'scrolls' : 'stays'}`}</Text>
  );
  renderIn('en', <ScrollingHeader {...range} NonScrollComponent={Content} />);
  expect(screen.getByText('630 stays')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Show more' }));
  expect(screen.getByText('630 scrolls')).toBeTruthy();
});
