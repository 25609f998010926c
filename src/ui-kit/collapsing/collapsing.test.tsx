import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { FlatLists } from '@/ui-kit/lists/FlatLists';
import { InPageList } from '@/ui-kit/lists/page-list';
import { WindowContext } from '@/ui-kit/sheets/window-context';
import { renderIn } from '@/ui-kit/testing';
import { PageScroller } from './PageScroller.native';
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

test('on phones a list keeps its distance to the edges, once, in a page and in a sheet over it', () => {
  const list = (row: string) => (
    <FlatLists
      data={[row]}
      renderItem={({ item }) => <Text>{item}</Text>}
      contentContainerStyle={{ paddingLeft: 16 }}
    />
  );
  const sheet = { isInFront: true, onBackPress: () => () => {} };
  renderIn(
    'en',
    <>
      <PageScroller>{list('in the page')}</PageScroller>
      {/* The window of a sheet begins outside the page's list, whoever draws it. */}
      <InPageList>
        <WindowContext value={sheet}>{list('in a sheet')}</WindowContext>
      </InPageList>
    </>,
  );
  const distance = (row: string) => {
    let sum = 0;
    for (let at: Element | null = screen.getByText(row); at; at = at.parentElement)
      sum += parseFloat(getComputedStyle(at).paddingLeft) || 0;
    return sum;
  };
  expect([distance('in the page'), distance('in a sheet')]).toEqual([16, 16]);
});
