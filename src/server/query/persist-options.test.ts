import {
  persistQueryClientRestore,
  persistQueryClientSave,
  persistQueryClientSubscribe,
} from '@tanstack/react-query-persist-client';
import { clientStorage } from '@/foundation/storage';
import { queryClient } from '.';
import { clearQueryCache, persistOptions } from './persist-options';

const DAY = 86_400_000;
const saved = { queryClient, ...persistOptions };
const stored = () => jest.advanceTimersByTimeAsync(5000);

async function restart() {
  const saving = persistQueryClientSave(saved);
  await stored();
  await saving;
  queryClient.clear();
  await persistQueryClientRestore(saved);
}

// One clock for all tests: if it went back, nothing would be stored until it is where it was.
beforeAll(() => void jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  clearQueryCache();
});

test('replies are there after a restart, except secrets and what ends with its screen', async () => {
  queryClient.setQueryData(['app-settings'], 'settings');
  const ask = (key: string, options: object) =>
    queryClient.fetchQuery({ queryKey: [key], queryFn: () => 'value', ...options });
  await ask('chat-key', { meta: { persist: false } });
  await ask('meeting-link', { gcTime: 0 });
  const refused = () => Promise.reject(new Error('refused'));
  await queryClient
    .fetchQuery({ queryKey: ['app-settings'], queryFn: refused, staleTime: 0, retry: false })
    .catch(() => {});

  await restart();
  expect(queryClient.getQueryState(['app-settings'])).toMatchObject({ data: 'settings', status: 'success' });
  expect(queryClient.getQueryCache().getAll()).toHaveLength(1);
});

test('a reply is stored for two weeks, however often the app starts', async () => {
  queryClient.setQueryData(['search'], 'x', { updatedAt: Date.now() - 15 * DAY });
  queryClient.setQueryData(['sessions'], 'x', { updatedAt: Date.now() - 13 * DAY });
  await restart();
  expect(queryClient.getQueryCache().getAll()).toMatchObject([{ queryKey: ['sessions'] }]);
});

test('a full storage only loses the oldest reply', async () => {
  queryClient.setQueryData(['old'], 'x', { updatedAt: Date.now() - 2 });
  queryClient.setQueryData(['new'], 'x', { updatedAt: Date.now() - 1 });
  jest.spyOn(clientStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await restart();
  expect(queryClient.getQueryData(['old'])).toBeUndefined();
  expect(queryClient.getQueryData(['new'])).toBe('x');
});

test('what is cleared leaves the storage at once, even if the app is closed right after', async () => {
  const stop = persistQueryClientSubscribe(saved);
  queryClient.setQueryData(['policies'], 'first');
  queryClient.setQueryData(['family'], 'second');
  await stored();
  clearQueryCache();
  await jest.advanceTimersByTimeAsync(0);
  expect(await clientStorage.getItem('REACT_QUERY_OFFLINE_CACHE')).not.toMatch(/first|second/);
  stop();
});

test('a reply that comes after the cache was cleared leaves nothing behind', async () => {
  let reply = (_: string) => {};
  const late = queryClient.fetchQuery({
    queryKey: ['patient-profile'],
    queryFn: () => new Promise<string>((resolve) => (reply = resolve)),
  });
  late.catch(() => {});
  await stored();
  clearQueryCache();
  reply('the patient before');
  await stored();
  expect(queryClient.getQueryCache().getAll()).toEqual([]);
});
