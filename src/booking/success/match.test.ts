import { waitFor } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { store } from '@/foundation/store';
import { closeRealtime, configureRealtime } from '@/platform/realtime';
import { signOutOfFirebase } from '@/server/realtime';
import { renderAccessor, signedInService } from '@/server/testing';
import { useMatch } from './use-match';

jest.mock('@/platform/realtime/load-client', () => ({
  loadClient: async () => jest.requireActual('@/platform/realtime/client'),
}));

const service = signedInService();

beforeAll(() =>
  configureRealtime({ databaseUrl: envConfig.REALTIME_DATABASE_URL, apiKey: '', emulator: true }),
);
afterAll(async () => {
  await signOutOfFirebase();
  await closeRealtime();
});

const take = (id: string) =>
  service.realtime.set(`patient/${store.getState().auth.user!.user.id}/lastInstant`, { id });

test('only the awaited session ends the search, and whoever stops it before is led nowhere', async () => {
  await take('an earlier one');
  let awaited = 'mine';
  const { result, rerender } = renderAccessor(() => useMatch(awaited));
  await new Promise((done) => setTimeout(done, 1000));
  expect(result.current).toBe('searching');
  await take('mine');
  await waitFor(() => expect(result.current).toBe('taken'), { timeout: 4000 });

  awaited = '';
  rerender();
  await new Promise((done) => setTimeout(done, 3500));
  awaited = 'mine';
  rerender();
  expect(result.current).toBe('taken');
}, 15_000);
