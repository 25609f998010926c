import { renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { signOutOfFirebase } from '@/server/realtime';
import { localService, type TestService } from '@local-service/testing';

/**
 * The local service for a test file: new for each test, with the seeded patient signed in. Listeners of the
 * realtime database end with the test.
 */
export function signedInService(): TestService {
  const service = localService();
  beforeEach(async () => {
    await service.reset();
    queryClient.clear();
    store.dispatch({ type: 'auth-user', payload: await service.session() });
    configureAxios();
  });
  afterEach(signOutOfFirebase);
  return service;
}

type Sent = {
  method?: string;
  path: string;
  query?: object;
  headers?: Record<string, string>;
  body?: unknown;
};

/** One test for each request function: its input, what the server has to get, and the reply that it needs. */
export function testRequests(
  service: TestService,
  cases: Record<string, [call: () => Promise<unknown>, sent: Sent, reply?: unknown]>,
) {
  test.each(Object.entries(cases))('%s', async (_name, [call, sent, reply = {}]) => {
    await service.fail({ path: sent.path, status: 200, body: reply });
    await call();
    expect(await service.requests()).toMatchObject([{ method: 'GET', ...sent }]);
  });
}

const StoreProvider = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

/** Runs an accessor as a screen does; `result.current` is what it gives. */
export const renderAccessor = <Result,>(useAccessor: () => Result) =>
  renderHook(useAccessor, { wrapper: StoreProvider });
