/*
 * Checks that `locked` refuses a second run under the same name, that `useLocked` follows it, and
 * that the lock opens after success and failure alike.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { locked, useLocked } from './locked';

test('what is locked runs once at a time, and again after it', async () => {
  let finish = () => {};
  const pay = jest.fn(() => new Promise<string>((done) => (finish = () => done('paid'))));
  const { result } = renderHook(() => useLocked('purchase'));
  let first: Promise<string | undefined> | undefined;
  act(() => void (first = locked('purchase', pay)));
  // The second call is turned away with undefined, and `pay` isn't run.
  expect(await locked('purchase', pay)).toBeUndefined();
  await waitFor(() => expect(result.current).toBe(true));
  await act(async () => finish());
  expect(await first).toBe('paid');
  expect(result.current).toBe(false);
  await expect(locked('purchase', () => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  act(() => void locked('purchase', pay));
  expect(pay).toHaveBeenCalledTimes(2);
});
