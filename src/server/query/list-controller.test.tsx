import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, type ReactElement } from 'react';
import { Text } from 'react-native';
import { signedInService } from '@/server/testing';
import { useReachedEnd } from '@/ui-kit/lists/PagedList';
import { renderIn } from '@/ui-kit/testing';
import { ListControllerHOC, ListType } from './ListControllerHOC';

const service = signedInService();
const path = 'api/questions';
const reply = (body: unknown, times?: number) => service.fail({ path, status: 200, body, times });

type Props = Partial<ComponentProps<typeof ListControllerHOC<string>>>;
const show = (props: Props): ReactElement => (
  <ListControllerHOC<string>
    url={`${path}?withAnswers=true`}
    renderItem={({ item }) => <Text>{item}</Text>}
    loadingShimmerLength={2}
    loadingCard={() => <Text>loading</Text>}
    shimmerCard={() => <Text>one more</Text>}
    StaticHeaderComponent={(data) => <Text>{`header over ${data?.length ?? 'no'} records`}</Text>}
    HandleComponentWithNoData={<Text>nothing yet</Text>}
    {...props}
  />
);

test('placeholders stand for the records until they come', async () => {
  await reply(['a', 'b']);
  renderIn('en', show({}));
  expect(screen.getAllByText('loading')).toHaveLength(2);
  expect(await screen.findByText('b')).toBeTruthy();
  expect(screen.queryByText('loading')).toBeNull();
  expect(screen.getByText('header over 2 records')).toBeTruthy();
});

test('an empty list gives its place away and keeps its header', async () => {
  await reply({ data: [], page: 1, pageCount: 1 });
  renderIn('en', show({ listType: ListType.InfiniteList }));
  expect(await screen.findByText('nothing yet')).toBeTruthy();
  expect(screen.getByText('header over 0 records')).toBeTruthy();
});

test('a list in pages asks for them by number, with its limit', async () => {
  await reply({ data: ['a'], page: 1, pageCount: 1, total: 'ten' });
  const header = (value: unknown) => <Text>{`total ${String(value)}`}</Text>;
  renderIn(
    'en',
    show({
      listType: ListType.InfiniteList,
      limit: 3,
      ListHeaderComponent: header,
      ListHeaderKey: 'total',
    }),
  );
  expect(await screen.findByText('total ten')).toBeTruthy();
  expect((await service.requests(path)).map(({ query }) => query)).toEqual([
    { withAnswers: 'true', page: '1', limit: '3' },
  ]);
});

test('a list that can’t be read says so, and can be read again', async () => {
  await service.fail({ path, status: 404, times: 1 });
  renderIn('en', show({ HandleComponentWithNoData: undefined }));
  const retry = await screen.findByText('Try again');
  await reply(['a']);
  fireEvent.click(retry);
  expect(await screen.findByText('a')).toBeTruthy();
});

test('a list that is not enabled asks for nothing', async () => {
  renderIn('en', show({ enabled: false, listType: ListType.InfiniteList }));
  await waitFor(() => expect(screen.getByText('header over no records')).toBeTruthy());
  expect(await service.requests(path)).toEqual([]);
});

test('reaching the end during a reload counts when the reload is over', () => {
  const loadMore = jest.fn();
  const { result, rerender } = renderHook(({ isReloading }) => useReachedEnd(isReloading, loadMore), {
    initialProps: { isReloading: true },
  });
  result.current();
  expect(loadMore).not.toHaveBeenCalled();
  rerender({ isReloading: false });
  expect(loadMore).toHaveBeenCalledTimes(1);
  result.current();
  rerender({ isReloading: true });
  rerender({ isReloading: false });
  expect(loadMore).toHaveBeenCalledTimes(2);
});
