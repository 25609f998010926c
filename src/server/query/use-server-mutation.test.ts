import { act, renderHook } from '@testing-library/react';
import { AxiosError, type AxiosResponse } from 'axios';
import { type AuthSession, store } from '@/foundation/store';
import { BadRequestError, NetworkError, NotConfirmedError } from '@/server/failures';
import { useServerMutation } from '.';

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

const refusal = new AxiosError('', '', undefined, undefined, { status: 503, data: {} } as AxiosResponse);

test.each([
  ['no reply', new NetworkError(), undefined, 1],
  ['no reply to what may happen twice', new NetworkError(), 3, 4],
  ['no reply, as the HTTP client tells it', new AxiosError('Network Error'), 1, 2],
  ['a time that ran out', new NotConfirmedError(), 3, 1],
  ['a refusal', new BadRequestError(), 3, 1],
  ['a refusal, as the HTTP client tells it', refusal, 3, 1],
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
