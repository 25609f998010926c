import { act, renderHook, waitFor } from '@testing-library/react';
import { pageUnlessLast, queryClient, usePagedQuery } from '.';

afterEach(() => queryClient.clear());

const loadPage = jest.fn(
  async (page: number) => ({ data: [page], page: `${page}`, pageCount: '11' }) as object,
);

test.each([
  ['pageAfter', () => usePagedQuery({ queryKey: ['list'], loadPage })],
  ['pageUnlessLast', () => usePagedQuery({ queryKey: ['list'], loadPage, nextPage: pageUnlessLast })],
])('page numbers written as texts are counted: %s', async (_rule, useList) => {
  const { result } = renderHook(useList);
  await waitFor(() => expect(result.current.data).toHaveLength(1));
  while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
  expect(result.current.data).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
});
