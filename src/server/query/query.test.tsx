import { onlineManager } from '@tanstack/react-query';
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, screen, waitFor } from '@testing-library/react';
import { Suspense, use } from 'react';
import { NetworkError, TimeOutError } from '@/server/failures';
import { renderIn } from '@/ui-kit/testing';
import {
  type PageEnvelope,
  queryClient,
  queryKey,
  useFreshTimes,
  useServerMutation,
  useServerQuery,
} from '.';
import { useScrollInfiniteQuery } from './custom-forms';

afterEach(() => queryClient.clear());

/** A request function that gives these replies in turn, and counts the calls. */
function replies<Reply>(...given: (Reply | Error)[]) {
  return jest.fn(async (..._asked: unknown[]) => {
    const reply = given.length > 1 ? given.shift()! : given[0]!;
    if (reply instanceof Error) throw reply;
    return reply;
  });
}

describe('a query', () => {
  test('asks once for a whole screen, and not again for a screen that opens soon after', async () => {
    const load = replies('settings');
    const useSettings = () => useServerQuery({ queryKey: ['settings', undefined], queryFn: load });
    const first = renderHook(() => [useSettings(), useSettings()]);
    await waitFor(() =>
      expect(first.result.current.map(({ data }) => data)).toEqual(['settings', 'settings']),
    );
    first.unmount();
    const second = renderHook(() => useServerQuery({ queryKey: ['settings', null], queryFn: load }));
    expect(second.result.current.data).toBe('settings');
    expect(load).toHaveBeenCalledTimes(1);
  });

  test('asks again in the next screen after a write', async () => {
    const load = replies('before', 'after');
    const useValue = () => useServerQuery({ queryKey: ['value'], queryFn: load });
    const first = renderHook(() => ({
      value: useValue(),
      save: useServerMutation({ mutationFn: async () => 'done' }),
    }));
    await waitFor(() => expect(first.result.current.value.data).toBe('before'));
    await act(() => first.result.current.save.mutateAsync());
    expect(load).toHaveBeenCalledTimes(1);
    const second = renderHook(useValue);
    await waitFor(() => expect(second.result.current.data).toBe('after'));
  });

  test.each<[string, Error | undefined, number]>([
    ['a lost connection', new NetworkError(), 4],
    ['a wait that was too long', new TimeOutError(), 1],
    ['a reply without a value', undefined, 1],
    ['what the app missed in a reply', new Error('no-data'), 1],
  ])('after %s the server is asked again only if that may help', async (_what, reply, times) => {
    const load = replies<string | undefined>(reply);
    const options = { queryKey: ['value'], queryFn: load, retryDelay: 0 };
    const { result } = renderHook(() => useServerQuery(options));
    await waitFor(() => expect(result.current.isError).toBe(true));
    expect(load).toHaveBeenCalledTimes(times);
  });

  test('tells a refusal that came before its screen was there, and doesn’t ask again', async () => {
    let finish = () => {};
    const building = new Promise<void>((resolve) => (finish = resolve));
    const load = replies<string>(new Error('refused'));
    const useScreen = () => {
      const result = useServerQuery({ queryKey: ['x'], queryFn: load, asksEarly: true });
      use(building);
      return result;
    };
    const { result } = await act(async () => renderHook(useScreen, { wrapper: Suspense }));
    expect(load).toHaveBeenCalledTimes(1);
    await act(async () => finish());
    await waitFor(() => expect(result.current.isError).toBe(true));
    expect(load).toHaveBeenCalledTimes(1);
  });

  test('keeps its value when a reload fails, and reports the failure once', async () => {
    const onError = jest.fn();
    const load = replies<string>('value', new Error('gone'));
    const options = { queryKey: ['value'], queryFn: load, onError };
    const { result, rerender } = renderHook(() => useServerQuery(options));
    await waitFor(() => expect(result.current.data).toBe('value'));
    await act(() => result.current.refetch());
    rerender();
    expect(result.current).toMatchObject({ data: 'value', isError: true });
    expect(onError.mock.calls).toEqual([[new Error('gone')]]);
  });

  test('that must not run is idle, and counts as loading while it has nothing to show', () => {
    const load = replies('never');
    const { result } = renderHook(() => useServerQuery({ queryKey: ['x'], queryFn: load, enabled: false }));
    expect(result.current).toMatchObject({ isIdle: true, isLoading: true, data: undefined });
    expect(load).not.toHaveBeenCalled();
  });

  test('draws a screen again only for the fields that the screen reads', async () => {
    let drawn = 0;
    const { result } = renderHook(() => {
      drawn += 1;
      return useServerQuery({ queryKey: ['x'], queryFn: replies('same') }).data;
    });
    await waitFor(() => expect(result.current).toBe('same'));
    const before = drawn;
    await act(() => queryClient.refetchQueries({ queryKey: ['x'] }));
    expect(drawn).toBe(before);
  });
});

test('free times from over an hour ago are read once when their screen opens', async () => {
  const load = replies('new');
  queryClient.setQueryData(queryKey('times'), 'old', { updatedAt: Date.now() - 2 * 3_600_000 });
  const Times = () => {
    const times = useServerQuery({ queryKey: ['times'], queryFn: load });
    useFreshTimes(times);
    return <p>{times.data}</p>;
  };
  const navigation = {
    isFocused: () => true,
    addListener: (_event: string, listener: () => void) => {
      listener();
      return () => {};
    },
  };
  renderIn(
    'en',
    <NavigationContext value={navigation as never}>
      <Times />
    </NavigationContext>,
  );
  await screen.findByText('new');
  expect(load).toHaveBeenCalledTimes(1);
});

test('a write without a connection says so at once and isn’t sent later', async () => {
  onlineManager.setOnline(false);
  const pay = replies(new Error('no reply'));
  const { result } = renderHook(() => useServerMutation({ mutationFn: pay }));
  act(() => result.current.mutate());
  await waitFor(() => expect(result.current.isError).toBe(true));
  onlineManager.setOnline(true);
  expect(pay).toHaveBeenCalledTimes(1);
});

describe('a list in pages', () => {
  const page = (number: number, more: Partial<PageEnvelope<string>> = {}): PageEnvelope<string> => ({
    data: [`record ${number}`],
    page: number,
    pageCount: 3,
    totalCount: number,
    ...more,
  });

  test('joins its pages, asks for each once, and starts over from the first', async () => {
    const fetcher = jest.fn(async (number: number) => page(number, number === 2 ? { data: undefined } : {}));
    const { result } = renderHook(() => useScrollInfiniteQuery({ name: 'list', fetcher }));
    await waitFor(() => expect(result.current.data).toEqual(['record 1']));
    // Lists report their end several times.
    await act(() => Promise.all([result.current.fetchNextPage(), result.current.fetchNextPage()]));
    await act(() => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.data).toEqual(['record 1', 'record 3']));
    expect(result.current).toMatchObject({ totalCount: 3, hasNextPage: false });
    expect(fetcher.mock.calls).toEqual([[1], [2], [3]]);

    await act(() => result.current.onRefetch());
    await waitFor(() => expect(result.current.data).toEqual(['record 1']));
    expect(fetcher.mock.calls.slice(3)).toEqual([[1]]);
  });

  test.each([
    [page(3), false],
    [page(2, { pageNumber: 2, pageCount: 5 }), false],
    [page(1), true],
    [page(1, { page: undefined }), true],
  ])('from a request function: after %j another page: %s', async (reply, more) => {
    const { result } = renderHook(() => useScrollInfiniteQuery({ name: 'list', fetcher: async () => reply }));
    await waitFor(() => expect(result.current.hasNextPage).toBe(more));
  });
});

test('keys that mean the same are the same', () => {
  expect(queryKey('notifications', undefined)).toEqual(['notifications']);
  expect(queryKey('events', [undefined, 'live'], null)).toEqual(['events', [null, 'live']]);
  expect(queryKey('wallet', undefined, 'total')).toEqual(['wallet', null, 'total']);
});
