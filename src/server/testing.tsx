import { renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { isAnythingLocked } from '@/foundation/locked';
import { store } from '@/foundation/store';
import '@/foundation/testing';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { signOutOfFirebase } from '@/server/realtime';
import { setSessionEnding } from '@/server/session/ending';
import { localService, type TestService, type Who } from '@local-service/testing';

// Drafts, recordings and calls of an earlier test go, as at any sign-out.
beforeEach(() => {
  setSessionEnding(true);
  setSessionEnding(false);
});

let sent = 0;
const unanswered = new Set<XMLHttpRequest>();
const { send } = XMLHttpRequest.prototype;
XMLHttpRequest.prototype.send = function sendAndNote(body) {
  sent += 1;
  unanswered.add(this);
  this.addEventListener('loadend', () => unanswered.delete(this));
  send.call(this, body);
};

/** Milliseconds. What `locked` runs ends by itself, unless it waits for a window that went with its test. */
const PATIENCE = 1000;

/** What an earlier test has asked for may still be on its way, and each answer can lead to another request. */
async function resetAtRest(service: TestService) {
  const end = Date.now() + PATIENCE;
  let before;
  do {
    before = sent;
    await service.reset();
  } while (unanswered.size || sent > before || (isAnythingLocked() && Date.now() < end));
}

/**
 * The local service for a test file: new for each test, with the seeded patient signed in, or another one.
 * Listeners of the realtime database end with the test.
 */
export function signedInService(who?: Who): TestService {
  const service = localService();
  beforeEach(async () => {
    queryClient.clear();
    await resetAtRest(service);
    store.dispatch({ type: 'auth-user', payload: await service.session(who) });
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
