import { QueryClient } from '@tanstack/react-query';
import { getInfiniteCachedData, setInfiniteCachedData } from '.';

type Item = { _id: string };

const page = (number: number, ...ids: string[]) => ({
  data: ids.map((_id) => ({ _id })),
  page: number,
  pageCount: 3,
});

test('an edited list keeps its pages, their numbers and its age', () => {
  const queryClient = new QueryClient();
  const entry = { queryClient, queryKey: ['events', [1, 2]] };
  const list = { pages: [page(1, 'a', 'b'), page(2, 'c'), page(3)], pageParams: [1, 2, 3] };
  queryClient.setQueryData(entry.queryKey, list, { updatedAt: 1000 });

  const { cachedData, cachedPages } = getInfiniteCachedData<Item>(entry);
  const withoutB = cachedPages?.map((items) => items.filter(({ _id }) => _id !== 'b'));
  setInfiniteCachedData({ ...entry, cachedData, cachedPages: withoutB });

  expect(queryClient.getQueryState(entry.queryKey)).toMatchObject({
    data: { ...list, pages: [page(1, 'a'), ...list.pages.slice(1)] },
    dataUpdatedAt: 1000,
  });
});

test('editing a list that was never loaded leaves the cache empty', () => {
  const queryClient = new QueryClient();
  const entry = { queryClient, queryKey: ['myFavourites', 'consultant'] };
  const read = getInfiniteCachedData<Item>(entry);
  setInfiniteCachedData({ ...entry, ...read });
  expect(read.cachedPages).toBeUndefined();
  expect(queryClient.getQueryCache().getAll()).toEqual([]);
});
