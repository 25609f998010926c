import { act, renderHook } from '@testing-library/react';
import { AxiosError, type AxiosResponse } from 'axios';
import { type AuthSession, store } from '@/foundation/store';
import {
  BadRequestError,
  mapAxiosError,
  NetworkError,
  NotConfirmedError,
  OfflineError,
} from '@/server/failures';
import { persistently, useServerMutation } from '.';

const signIn = (id: string) =>
  store.dispatch({ type: 'auth-user', payload: { user: { id } } as AuthSession });

beforeEach(() => {
  jest.useFakeTimers();
  signIn('first');
});
afterEach(() => jest.useRealTimers());

/** How often a write is sent if every attempt fails like this. */
async function attempts(failure: Error, repeats?: number, meanwhile = () => {}) {
  const save = jest.fn(() => Promise.reject(failure));
  const { result } = renderHook(() => useServerMutation({ mutationFn: save, repeats }));
  act(() => result.current.mutate());
  await act(() => jest.advanceTimersByTimeAsync(100));
  act(meanwhile);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(result.current.error).toBe(failure);
  return save.mock.calls.length;
}

const refused = (status: number) =>
  new AxiosError('', '', undefined, undefined, { status, data: {} } as AxiosResponse);

test.each([
  ['no reply', new NetworkError(), undefined, 1],
  ['no reply to what may happen twice', new NetworkError(), 3, 4],
  ['no reply, as the HTTP client tells it', new AxiosError('Network Error'), 1, 2],
  ['a time that ran out', new NotConfirmedError(), 3, 1],
  ['a refusal', new BadRequestError(), 3, 1],
  ['a refusal, as the HTTP client tells it', refused(503), 3, 1],
  ['a fault of the app', new Error('no id'), 3, 1],
])('after %s', async (_why, failure, repeats, times) => {
  expect(await attempts(failure, repeats)).toBe(times);
});

test.each([
  ['signed out', () => store.dispatch({ type: 'auth-reset' })],
  ['made room for the next one', () => signIn('second')],
])('nothing is sent again once the patient has %s', async (_what, leave) => {
  expect(await attempts(new NetworkError(), 3, leave)).toBe(1);
});

test.each([
  ['finds no connection', new OfflineError(), true],
  ['is asked to slow down', refused(429), true],
  ['meets a firewall', mapAxiosError(refused(403)), true],
  ['is refused for what it says', refused(409), false],
])('whether a write without a reply stays unconfirmed when its repeat %s', async (_how, later, isOpen) => {
  const lost = new NetworkError();
  const write = jest.fn().mockRejectedValueOnce(lost).mockRejectedValue(later);
  const outcome = persistently(write, 3).catch((failure: unknown) => failure);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await outcome).toBe(isOpen ? lost : later);
});
